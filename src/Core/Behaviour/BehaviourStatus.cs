namespace Trelvane.Core.Behaviour;

/// <summary>The status of a task in a <see cref="BehaviourTree"/>.</summary>
public enum BehaviourStatus
{
    /// <summary>Neither running nor finished. What happens next is up to the parent.</summary>
    Inactive = 0,
    Failure = 1,
    Success = 2,
    Running = 3,
}
