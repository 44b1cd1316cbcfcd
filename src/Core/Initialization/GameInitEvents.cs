namespace Trelvane.Initialization;

// Sent from the steps to the initializer.

public sealed class GameInitStartEvent(GameInitStep step) : EventArgs
{
    public GameInitStep Step { get; } = step;
}

public sealed class GameInitCompleteEvent(GameInitStep step, float duration) : EventArgs
{
    public GameInitStep Step { get; } = step;

    /// <summary>In seconds.</summary>
    public float Duration { get; } = duration;
}

public sealed class GameInitFailureEvent(GameInitStep step) : EventArgs
{
    public GameInitStep Step { get; } = step;
}
