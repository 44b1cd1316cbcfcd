namespace Nimbara.Engine;

/// <summary>Keeps what is shown in step with what it shows.</summary>
internal sealed class Follow(Action show) : Component
{
    protected override void OnEnabled() => show();

    protected override void OnUpdate() => show();
}
