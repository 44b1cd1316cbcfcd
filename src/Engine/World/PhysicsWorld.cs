namespace Nimbara.Engine;

/// <summary>Triggers and ray casts.</summary>
internal sealed class PhysicsWorld
{
    /// <summary>Those that are active.</summary>
    public List<Collider> Colliders { get; } = [];

    public void Step() { }

    /// <summary>Enter and leave of the 2D triggers, where things stand in this frame.</summary>
    public void TellFlatTriggers() { }
}
