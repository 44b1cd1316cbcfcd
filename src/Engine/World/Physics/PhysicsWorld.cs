namespace Nimbara.Engine;

/// <summary>The colliders of the world and those of the 2D tree.</summary>
internal sealed class PhysicsWorld
{
    /// <summary>Seconds between two steps.</summary>
    public const double StepTime = 1 / 50.0;

    public Meetings Solid { get; } = new();

    public Meetings Flat { get; } = new();

    public void Step() => Solid.Tell();

    /// <summary>Enter and leave of the 2D triggers, where things stand in this frame.</summary>
    public void TellFlatTriggers() => Flat.Tell();
}
