namespace TweenUtils;

/// <summary>Moves its object from where it stands.</summary>
public class TweenMove : TweenComponent<Vector3>
{
    public Vector2 OffsetToMove { get; init; }

    /// <summary>Leaves sideways movements to others.</summary>
    public bool MoveYOnly { get; init; }

    /// <summary>Where it begins, in place of where it stands.</summary>
    public Vector2? OverrideStartPosition { get; init; }

    private protected override bool TellsInterruption => true;

    private protected override Vector3 Value
    {
        get => Owner.LocalPosition;
        set => Owner.LocalPosition = value;
    }

    private protected override Tween Begin()
    {
        if (OverrideStartPosition is { } start)
            Value = new Vector3(start, 0);
        return MoveYOnly
            ? Tweens.To(() => Value.Y, y => Value = Value with { Y = y }, Value.Y + OffsetToMove.Y, Duration)
            : Owner.MoveToLocal(Value + new Vector3(OffsetToMove, 0), Duration);
    }
}
