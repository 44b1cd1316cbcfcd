namespace Nimbara.Creatures;

/// <summary>What creatures do all day.</summary>
internal static class CreatureHabits
{
    /// <summary>Flies on, and looks at something on the ground every now and then.</summary>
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
