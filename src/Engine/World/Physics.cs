namespace Nimbara.Engine;

/// <summary>Triggers and ray casts.</summary>
internal sealed class PhysicsWorld
{
    public void Step() { }

    /// <summary>Enter and leave of the 2D triggers, where things stand in this frame.</summary>
    public void TellFlatTriggers() { }
}
