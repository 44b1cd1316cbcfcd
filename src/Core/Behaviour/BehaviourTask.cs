namespace Trelvane.Core.Behaviour;

/// <summary>
/// A part of a <see cref="BehaviourTree"/>. What it does stands in the hooks, which run in the order in which they are
/// written here; without an update it succeeds at once.
/// </summary>
public abstract class BehaviourTask
{
    private bool isStarted;

    /// <summary>The object that behaves.</summary>
    protected SceneObject Owner { get; private set; } = null!;

    /// <summary>What it runs, or hands on to.</summary>
    protected virtual BehaviourTask[] Children => [];

    internal void Awake(SceneObject owner)
    {
        Owner = owner;
        OnAwake();
        foreach (var child in Children)
            child.Awake(owner);
    }

    /// <summary>One step.</summary>
    protected internal BehaviourStatus Tick()
    {
        if (!isStarted)
        {
            isStarted = true;
            OnStart();
        }

        var status = OnUpdate();
        if (status is BehaviourStatus.Success or BehaviourStatus.Failure)
            Stop();
        return status;
    }

    /// <summary>Ends it, and whatever it was running.</summary>
    protected internal void Stop()
    {
        if (!isStarted)
            return;
        isStarted = false;
        foreach (var child in Children)
            child.Stop();
        OnEnd();
    }

    internal void LateTick()
    {
        if (!isStarted)
            return;
        OnLateUpdate();
        foreach (var child in Children)
            child.LateTick();
    }

    /// <summary>Once, when the tree is loaded.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Each time that its turn comes.</summary>
    protected virtual void OnStart() { }

    protected virtual BehaviourStatus OnUpdate() => BehaviourStatus.Success;

    protected virtual void OnLateUpdate() { }

    /// <summary>Each time that it is through, or was stopped.</summary>
    protected virtual void OnEnd() { }
}

/// <summary>Does something.</summary>
public abstract class BehaviourAction : BehaviourTask;

/// <summary>Finds something out.</summary>
public abstract class BehaviourCondition : BehaviourTask;
