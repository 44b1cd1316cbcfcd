namespace Nimbara.Creatures;

/// <summary>What creatures do by themselves.</summary>
public abstract class BaseCreatureBehaviourAction : BehaviourAction
{
    private CreatureBehaviourView? creatureBehaviour;

    protected CreatureBehaviourView CreatureBehaviour => creatureBehaviour ??= Owner.Get<CreatureBehaviourView>()!;

    protected CreatureBehaviourController BehaviourController => CreatureBehaviour.BehaviourController;
}
