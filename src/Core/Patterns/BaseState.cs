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

/// <summary>A state that belongs to a component.</summary>
public abstract class State<TState, TOwner> : BaseState
    where TState : struct, Enum
    where TOwner : Component
{
    public abstract TState StateId { get; }

    protected TOwner Owner { get; private set; } = null!;

    public State<TState, TOwner> Initialize(TOwner owner)
    {
        Owner = owner;
        OnInitialize();
        return this;
    }

    protected virtual void OnInitialize() { }
}
