namespace Nimbara.Creatures;

/// <summary>Lets the creature turn to something else.</summary>
public sealed class SetCreatureState(SharedCreatureBehaviourState state) : BaseCreatureBehaviourAction
{
    protected override void OnStart() => CreatureBehaviour.CreatureState = state.Value;
}
