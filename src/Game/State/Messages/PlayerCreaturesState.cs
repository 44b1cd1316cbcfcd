/*
 * Saves two things about creatures: what the player knows of each species, and the health of each
 * single creature. Loading makes the species a lookup by type, where the first entry wins, and the
 * single creatures a list from which incomplete entries are dropped with a warning. That filter
 * has to come before the conversion of a single creature, which reads the id and the cure time
 * without checks of its own. Times of the species and of the last research that were not saved
 * load as DateTime.MinValue.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>What the player knows of the creatures, and how those in the sky feel.</summary>
[ProtoContract]
public sealed class PlayerCreaturesState : Extensible, IStateMessage<CreaturesState>
{
    [ProtoMember(1)]
    public List<CreatureState> CreatureState { get; set; } = [];

    /// <summary>When the last research ended.</summary>
    [ProtoMember(2)]
    public DateTime? ResearchCooldownTime { get; set; }

    [ProtoMember(3)]
    public List<CreatureWellnessState> CreatureWellnessStates { get; set; } = [];

    /// <summary>
    /// Lists such as the unlocked traits are passed on without a copy being made here, so do not go
    /// on changing the message after the call. Numbers for species and visibility are cast without
    /// a range check.
    /// </summary>
    public CreaturesState ToClientState() => new()
    {
        Creatures = CreatureState.ToFirstWins(creature => (CreatureType)creature.CreatureId, creature => new CreatureSavedData
        {
            VisibilityState = (CreatureVisibilityState)creature.VisibilityState,
            ResearchScore = creature.ResearchScore,
            DiscoveredTimestamp = creature.DiscoveredTimestamp ?? DateTime.MinValue,
            CreatureRevealing = creature.CreatureRevealing,
            UnlockedCreatureTraits = creature.UnlockedCreatureTraits,
            LevelsToClaim = creature.LevelsToClaim,
            IsCreatureEnabled = creature.IsCreatureEnabled,
            CreatureProfileImageName = creature.CreatureProfileImageName,
        }),
        CreatureWellness = [.. CreatureWellnessStates
            .WhereComplete(wellness => wellness is { CreatureGuid: not null, TimeOfCured: not null })
            .Select(wellness => wellness.ToClientState())],
        LastResearchTimeStamp = ResearchCooldownTime ?? DateTime.MinValue,
    };
}

/// <summary>One species.</summary>
[ProtoContract]
public sealed class CreatureState : Extensible
{
    [ProtoMember(1)]
    public int CreatureId { get; set; }

    [ProtoMember(2)]
    public int VisibilityState { get; set; }

    [ProtoMember(3)]
    public int ResearchScore { get; set; }

    /// <summary>
    /// Null, for a species without a saved time of discovery, loads as DateTime.MinValue.
    /// </summary>
    [ProtoMember(4)]
    public DateTime? DiscoveredTimestamp { get; set; }

    /// <summary>The reveal of the species has begun and not ended.</summary>
    [ProtoMember(5)]
    public bool CreatureRevealing { get; set; }

    [ProtoMember(6)]
    public List<string> UnlockedCreatureTraits { get; set; } = [];

    /// <summary>Research levels whose reward is not claimed.</summary>
    [ProtoMember(7, IsPacked = true)]
    public int[]? LevelsToClaim { get; set; }

    [ProtoMember(8)]
    public bool IsCreatureEnabled { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string CreatureProfileImageName { get; set; } = "";
}

/// <summary>One creature in the sky.</summary>
[ProtoContract]
public sealed class CreatureWellnessState : Extensible
{
    /// <summary>
    /// An entry without this id is left out on loading, since nothing would tell which creature it
    /// describes.
    /// </summary>
    [ProtoMember(1)]
    public CreatureGUID? CreatureGuid { get; set; }

    /// <summary>
    /// Also required: unlike the species' times it gets no replacement value, and an entry without
    /// it is left out.
    /// </summary>
    [ProtoMember(2)]
    public DateTime? TimeOfCured { get; set; }

    /// <summary>
    /// Optional: an entry without it is still loaded, with a null health.
    /// </summary>
    [ProtoMember(3)]
    public CreatureHealth? CreatureHealth { get; set; }

    /// <summary>
    /// Call it only on entries that passed the completeness filter. A null id would throw a
    /// NullReferenceException, and a null time an InvalidOperationException.
    /// </summary>
    internal Creatures.CreatureWellnessState ToClientState() => new()
    {
        CreatureGUID = new(CreatureGuid!.S2CellId, (CreatureType)CreatureGuid.CreatureType, CreatureGuid.LocalId),
        TimeHealed = TimeOfCured!.Value,
        CreatureHealth = CreatureHealth is { } health
            ? new(health.Health, health.NumberOfWelliesCreatureHas, health.IsCreatureSick)
            : null,
    };
}

/// <summary>
/// A creature is identified by cell, species and local number together: two of species 4 from one
/// cell need different local numbers, such as 0 and 1.
/// </summary>
[ProtoContract]
public sealed class CreatureGUID : Extensible
{
    [ProtoMember(1)]
    public ulong S2CellId { get; set; }

    [ProtoMember(2)]
    public int CreatureType { get; set; }

    /// <summary>Tells apart creatures of a species that came from the same cell.</summary>
    [ProtoMember(3)]
    public int LocalId { get; set; }
}

[ProtoContract]
public sealed class CreatureHealth : Extensible
{
    [ProtoMember(1)]
    public int Health { get; set; }

    [ProtoMember(2)]
    public int NumberOfWelliesCreatureHas { get; set; }

    [ProtoMember(3)]
    public bool IsCreatureSick { get; set; }
}
