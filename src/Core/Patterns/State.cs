namespace Trelvane.Core.Patterns;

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
