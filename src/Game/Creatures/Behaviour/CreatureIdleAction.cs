namespace Nimbara.Creatures;

/// <summary>Just flies.</summary>
public sealed class CreatureIdleAction : BaseCreatureBehaviourAction
{
    protected override BehaviourStatus OnUpdate() => BehaviourStatus.Inactive;
}
