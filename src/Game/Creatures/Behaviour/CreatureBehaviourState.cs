namespace Nimbara.Creatures;

/// <summary>What a creature is busy with. Only the first three show.</summary>
public enum CreatureBehaviourState
{
    Idle = 0,
    LookLeft = 1,
    LookRight = 2,
    Rolling = 3,
    Avoidance = 4,
    HeadTowardsPlayer = 5,
}

public sealed class SharedCreatureBehaviourState : SharedVariable<CreatureBehaviourState>
{
    public static implicit operator SharedCreatureBehaviourState(CreatureBehaviourState state) => new() { Value = state };
}
