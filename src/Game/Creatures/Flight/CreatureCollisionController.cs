namespace Nimbara.Creatures;

/// <summary>
/// Lets a creature make way for another one that comes too near. Of the two, only the first to notice does.
/// </summary>
public sealed class CreatureCollisionController : Component, ITriggerEnter, ITriggerLeave
{
    public bool IsTriggered { get; private set; }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (IsTriggered || IsOwn(other) || other.Owner.Get<CreatureView>() is not { VisibilityState: CreatureVisibilityState.UNLOCKED }
            || other.Owner.GetInChildren<CreatureCollisionController>() is { IsTriggered: true })
            return;
        Tell(true);
    }

    void ITriggerLeave.OnTriggerLeave(Collider other)
    {
        if (!IsOwn(other))
            Tell(false);
    }

    /// <summary>The creature's own colliders do not count.</summary>
    private bool IsOwn(Collider other) => Owner.Parent is { } creature && other.Owner.IsBelow(creature);

    private void Tell(bool isTriggered)
    {
        IsTriggered = isTriggered;
        Owner.GetInParents<CreatureAIView>()?.IsColliding = isTriggered;
    }
}
