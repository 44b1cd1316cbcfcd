namespace Trelvane.Core.Patterns;

/// <summary>The behaviour of a <see cref="StateMachine{TState,TCommand}"/> in one state.</summary>
public abstract class BaseState
{
    public virtual void OnEnter() { }

    public virtual void OnUpdate() { }

    public virtual void OnFixedUpdate() { }

    public virtual void OnLateUpdate() { }

    public virtual void OnExit() { }

    /// <summary>Called when a command leads from the state to itself.</summary>
    public virtual void OnRepeat() { }
}
