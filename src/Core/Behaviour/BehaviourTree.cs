namespace Trelvane.Core.Behaviour;

/// <summary>
/// Lets its object behave as a tree of tasks says, one step a frame, and switches itself off when that is through.
/// Switched on again, it begins anew.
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
