namespace Nimbara.Engine;

/// <summary>Updates the colliders of the world and of the 2D tree.</summary>
internal sealed class PhysicsWorld
{
    /// <summary>Seconds between two steps.</summary>
    public const double StepTime = 1 / 50.0;

    public Meetings Solid { get; } = new();

    public Meetings Flat { get; } = new();

    public void Step() => Solid.Tell();

    /// <summary>Reports which 2D triggers were entered and left, based on the current positions.</summary>
    public void TellFlatTriggers() => Flat.Tell();
}
