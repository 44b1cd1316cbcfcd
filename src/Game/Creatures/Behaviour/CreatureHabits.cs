namespace Nimbara.Creatures;

/// <summary>What a creature does all day.</summary>
internal static class CreatureHabits
{
    /// <summary>It flies, and now and then something down there is worth a look.</summary>
    public static BehaviourTask LookAbout() => new Repeat(new InSequence(
        new SetCreatureState(CreatureBehaviourState.Idle),
        new ForSeconds(3, 9, new CreatureIdleAction()),
        new SetCreatureState(CreatureBehaviourState.LookLeft),
        new ForSeconds(2, 4, new CreatureLookInteraction()),
        new SetCreatureState(CreatureBehaviourState.Idle),
        new ForSeconds(2, 8, new CreatureIdleAction()),
        new SetCreatureState(CreatureBehaviourState.LookRight),
        new ForSeconds(2, 4, new CreatureLookInteraction())));
}
