namespace Trelvane.Core.Behaviour;

/// <summary>How a task of a <see cref="BehaviourTree"/> stands.</summary>
public enum BehaviourStatus
{
    /// <summary>It has nothing to say; whoever runs it decides how long that lasts.</summary>
    Inactive = 0,
    Failure = 1,
    Success = 2,
    Running = 3,
}
