namespace Nimbara.Creatures;

/// <summary>What the player knows of the creatures, and how those in the sky feel.</summary>
public sealed class CreaturesState : FeatureState<V1.PlayerCreaturesState>
{
    public Dictionary<CreatureType, CreatureSavedData> Creatures { get; set; } = [];
    public List<CreatureWellnessState> CreatureWellness { get; set; } = [];

    /// <summary>When the last research ended; the earliest time there is when none keeps the player waiting.</summary>
    public DateTime LastResearchTimeStamp { get; set; }

    public bool IsCreatureEnabled(CreatureType creature) => Creatures.GetValueOrDefault(creature) is { IsCreatureEnabled: true };

    public bool IsCreatureUnlocked(CreatureType creature) =>
        Creatures.GetValueOrDefault(creature) is { VisibilityState: CreatureVisibilityState.UNLOCKED };

    public override V1.PlayerCreaturesState ToProtoBufV1() => new()
    {
        CreatureState = [.. Creatures.Select(creature => Write(creature.Key, creature.Value))],
        ResearchCooldownTime = LastResearchTimeStamp,
        CreatureWellnessStates = [.. CreatureWellness.Select(Write)],
    };

    private static V1.CreatureState Write(CreatureType species, CreatureSavedData data) => new()
    {
        CreatureId = (int)species,
        VisibilityState = (int)data.VisibilityState,
        ResearchScore = data.ResearchScore,
        DiscoveredTimestamp = data.DiscoveredTimestamp,
        CreatureRevealing = data.CreatureRevealing,
        UnlockedCreatureTraits = [.. data.UnlockedCreatureTraits],
        LevelsToClaim = data.LevelsToClaim,
        IsCreatureEnabled = data.IsCreatureEnabled,
        CreatureProfileImageName = data.CreatureProfileImageName,
    };

    private static V1.CreatureWellnessState Write(CreatureWellnessState wellness) => new()
    {
        CreatureGuid = new()
        {
            S2CellId = wellness.CreatureGUID.S2CellID,
            CreatureType = (int)wellness.CreatureGUID.creatureType,
            LocalId = wellness.CreatureGUID.LocalID,
        },
        TimeOfCured = wellness.TimeHealed,
        CreatureHealth = wellness.CreatureHealth is { } health
            ? new()
            {
                Health = health.Health,
                NumberOfWelliesCreatureHas = health.NumberOfWelliesCreatureHas,
                IsCreatureSick = health.IsCreatureSick,
            }
            : null,
    };
}
