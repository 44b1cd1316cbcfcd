namespace TweenUtils;

/// <summary>Lets its object grow or shrink.</summary>
public sealed class TweenScale : TweenComponent<Vector3>
{
    public float StartingValue { get; init; } = 1;

    public float EndValue { get; init; } = 1;

    private protected override bool TellsInterruption => true;

    private protected override Vector3 Value
    {
        get => Owner.LocalScale;
        set => Owner.LocalScale = value;
    }

    private protected override Tween Begin()
    {
        Value = new Vector3(StartingValue);
        return Owner.ScaleTo(EndValue, Duration);
    }
}
