namespace Trelvane.Core.Patterns;

/// <summary>What a <see cref="StateMachine{TState,TCommand}"/> does while it is in a state.</summary>
public abstract class BaseState
{
    public virtual void OnEnter() { }

    public virtual void OnUpdate() { }

    public virtual void OnFixedUpdate() { }

    public virtual void OnLateUpdate() { }

    public virtual void OnExit() { }

    /// <summary>A command led from the state to itself.</summary>
    public virtual void OnRepeat() { }
}

/// <summary>A state that works for a component.</summary>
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
