namespace Nimbara.Engine;

/// <summary>Moves all tweens on.</summary>
internal sealed class TweenEngine
{
    public void Advance(Time time) { }
}
