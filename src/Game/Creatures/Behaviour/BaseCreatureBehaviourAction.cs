namespace Nimbara.Creatures;

/// <summary>Something that a creature does of its own accord.</summary>
public abstract class BaseCreatureBehaviourAction : BehaviourAction
{
    private CreatureBehaviourView? creatureBehaviour;

    protected CreatureBehaviourView CreatureBehaviour => creatureBehaviour ??= Owner.Get<CreatureBehaviourView>()!;

    protected CreatureBehaviourController BehaviourController => CreatureBehaviour.BehaviourController;
}
