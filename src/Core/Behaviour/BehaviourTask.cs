namespace Trelvane.Core.Behaviour;

/// <summary>
/// A part of a <see cref="BehaviourTree"/>. Its hooks run in the order in which they are declared here. A task that does
/// not override the update succeeds immediately.
/// </summary>
public abstract class BehaviourTask
{
    private bool isStarted;

    /// <summary>The object that the tree belongs to.</summary>
    protected SceneObject Owner { get; private set; } = null!;

    /// <summary>The tasks that it runs.</summary>
    protected virtual BehaviourTask[] Children => [];

    internal void Awake(SceneObject owner)
    {
        Owner = owner;
        OnAwake();
        foreach (var child in Children)
            child.Awake(owner);
    }

    /// <summary>Runs one step.</summary>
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

    /// <summary>Stops it and all running children.</summary>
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

    /// <summary>Called once, when the tree is loaded.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Called each time the task starts.</summary>
    protected virtual void OnStart() { }

    protected virtual BehaviourStatus OnUpdate() => BehaviourStatus.Success;

    protected virtual void OnLateUpdate() { }

    /// <summary>Called each time the task finishes or is stopped.</summary>
    protected virtual void OnEnd() { }
}

/// <summary>A task that does something.</summary>
public abstract class BehaviourAction : BehaviourTask;

/// <summary>A task that checks something.</summary>
public abstract class BehaviourCondition : BehaviourTask;
