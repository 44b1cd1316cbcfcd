using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Creatures;

/// <summary>What the player knows of the creatures, and how those in the sky feel.</summary>
public sealed class CreaturesState : FeatureState<V1.PlayerCreaturesState>
{
    public Dictionary<CreatureType, CreatureSavedData> Creatures { get; set; } = [];
    public List<CreatureWellnessState> CreatureWellness { get; set; } = [];

    /// <summary>When the last research ended, in local time; the default when the drone need not rest.</summary>
    public DateTime LastResearchTimeStamp { get; set; }

    public bool IsCreatureEnabled(CreatureType creature) => Creatures.GetValueOrDefault(creature) is { IsCreatureEnabled: true };

    public bool IsCreatureUnlocked(CreatureType creature) =>
        Creatures.GetValueOrDefault(creature) is { VisibilityState: CreatureVisibilityState.UNLOCKED };

    public CreatureVisibilityState GetCreatureVisibilityState(CreatureType creature) => RecordOf(creature).VisibilityState;

    public int GetCreatureResearchScore(CreatureType creature) => RecordOf(creature).ResearchScore;

    public DateTime GetCreatureDiscoveredTimestamp(CreatureType creature) => RecordOf(creature).DiscoveredTimestamp;

    public bool GetCreatureRevealing(CreatureType creature) => RecordOf(creature).CreatureRevealing;

    public bool IsCreatureTraitUnlocked(CreatureType creature, string traitID) =>
        TryGetKnown(creature, out var data) && data.UnlockedCreatureTraits.Contains(traitID);

    public string GetCreatureProfileImageName(CreatureType creature) =>
        TryGetKnown(creature, out var data) ? data.CreatureProfileImageName : "";

    /// <summary>What is discovered or unlocked is enabled as well.</summary>
    public void SetCreatureUnlockStatus(CreatureType creature, CreatureVisibilityState state)
    {
        var isNew = !Creatures.ContainsKey(creature);
        var data = RecordOf(creature);
        var isChanged = isNew || data.VisibilityState != state;
        data.IsCreatureEnabled = state > CreatureVisibilityState.HIDDEN;
        data.VisibilityState = state;
        if (!isChanged)
            return;
        // Some species are met without having been an anomaly first.
        if (state is CreatureVisibilityState.DISCOVERED || (state is CreatureVisibilityState.UNLOCKED && data.DiscoveredTimestamp == default))
            SetCreatureDiscoveredTimestamp(creature, Clock.Now);
        _ = Save();
    }

    public void SetCreatureDiscoveredTimestamp(CreatureType creature, DateTime time) =>
        Change(creature, time, static data => data.DiscoveredTimestamp, static (data, time) => data.DiscoveredTimestamp = time);

    public void SetCreatureResearchScore(CreatureType creature, int score) =>
        Change(creature, score, static data => data.ResearchScore, static (data, score) => data.ResearchScore = score);

    public void SetCreatureRevealing(CreatureType creature, bool revealing) =>
        Change(creature, revealing, static data => data.CreatureRevealing, static (data, revealing) => data.CreatureRevealing = revealing);

    /// <summary>Does nothing for a species without a record.</summary>
    public void SetCreatureProfileImageName(CreatureType creature, string imageName)
    {
        if (!Creatures.TryGetValue(creature, out var data))
            return;
        data.CreatureProfileImageName = imageName;
        _ = Save();
    }

    /// <summary>The caller has to save.</summary>
    /// <returns>False if it was known before, or the species has no record.</returns>
    public bool UnlockCreatureTrait(CreatureType creature, string traitID)
    {
        if (!Creatures.TryGetValue(creature, out var data))
        {
            Log.Error($"Unable to unlock creature trait {traitID}, Creature type ({creature}) not found");
            return false;
        }

        if (data.UnlockedCreatureTraits.Contains(traitID))
            return false;
        data.UnlockedCreatureTraits.Add(traitID);
        return true;
    }

    public bool TryGetWellnessByGUID(CreatureGUID guid, [NotNullWhen(true)] out CreatureWellnessState? wellness) =>
        (wellness = CreatureWellness.Find(entry => entry.CreatureGUID == guid)) is not null;

    /// <param name="guid">Whose it is.</param>
    /// <param name="timeHealed">In UTC.</param>
    /// <param name="health">The creature's own object, so that later saves include its changes; or its expected health.</param>
    public void UpdateWellnessState(CreatureGUID guid, DateTime timeHealed, CreatureHealth health)
    {
        if (!TryGetWellnessByGUID(guid, out var wellness))
            CreatureWellness.Add(wellness = new CreatureWellnessState { CreatureGUID = guid });
        (wellness.TimeHealed, wellness.CreatureHealth) = (timeHealed, health);
        _ = Save();
    }

    public override V1.PlayerCreaturesState ToProtoBufV1() => new()
    {
        CreatureState = [.. Creatures.Select(creature => Write(creature.Key, creature.Value))],
        ResearchCooldownTime = LastResearchTimeStamp,
        CreatureWellnessStates = [.. CreatureWellness.Select(Write)],
    };

    /// <summary>Adds a record if there is none. The next save includes it.</summary>
    private CreatureSavedData RecordOf(CreatureType creature)
    {
        if (Creatures.TryGetValue(creature, out var data))
            return data;
        if (!CreatureManager.TryGetCreatureModel(creature, out var model))
            Log.Warning($"Cannot find creature model for type {creature}");
        return Creatures[creature] = new CreatureSavedData { IsCreatureEnabled = model is { EnabledAtStart: true } };
    }

    private bool TryGetKnown(CreatureType creature, [NotNullWhen(true)] out CreatureSavedData? data)
    {
        if (Creatures.TryGetValue(creature, out data))
            return true;
        Log.Error($"Creature type ({creature}) not found");
        return false;
    }

    /// <summary>Sets a value, and saves if it has changed.</summary>
    private void Change<T>(CreatureType creature, T value, Func<CreatureSavedData, T> get, Action<CreatureSavedData, T> set)
    {
        var isNew = !Creatures.ContainsKey(creature);
        var data = RecordOf(creature);
        if (!isNew && EqualityComparer<T>.Default.Equals(get(data), value))
            return;
        set(data, value);
        _ = Save();
    }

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
