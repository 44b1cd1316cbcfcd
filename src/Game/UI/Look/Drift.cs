namespace Nimbara.UI.Look;

/// <summary>Lets something of the sky rise and sink slowly.</summary>
public sealed class Drift : Component
{
    public float Height { get; init; } = 12;

    public float Seconds { get; init; } = 6;

    protected override void OnStarted() => Element.OffsetYTo(Element.Offset.Y + Height, Seconds / 2)
        .Ease(Ease.InOutSine).Loop(Tween.Forever, LoopKind.Yoyo);
}
