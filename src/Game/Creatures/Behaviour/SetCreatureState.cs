namespace Nimbara.Creatures;

/// <summary>Changes what the creature is busy with.</summary>
public sealed class SetCreatureState(SharedCreatureBehaviourState state) : BaseCreatureBehaviourAction
{
    protected override void OnStart() => CreatureBehaviour.CreatureState = state.Value;
}
