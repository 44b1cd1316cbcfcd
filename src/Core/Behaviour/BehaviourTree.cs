namespace Trelvane.Core.Behaviour;

/// <summary>
/// Runs a tree of tasks, one step per frame, and disables itself when the tree is finished. It starts over when it is
/// enabled again.
/// </summary>
public sealed class BehaviourTree : Component
{
    private bool isAwake;

    public BehaviourTask? Root
    {
        get;
        set
        {
            field?.Stop();
            (field, isAwake) = (value, false);
        }
    }

    protected override void OnUpdate()
    {
        if (!isAwake)
        {
            isAwake = true;
            Root?.Awake(Owner);
        }

        if (Root?.Tick() is BehaviourStatus.Success or BehaviourStatus.Failure)
            Enabled = false;
    }

    protected override void OnLateUpdate() => Root?.LateTick();

    protected override void OnDisabled() => Root?.Stop();
}
