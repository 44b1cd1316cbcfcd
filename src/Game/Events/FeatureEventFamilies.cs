namespace Nimbara.Events;

/// <summary>Creatures on the map. The species stays <see cref="CreatureType.UNKNOWN"/> where none is named.</summary>
public abstract class CreatureEvent(CreatureType creatureType = CreatureType.UNKNOWN) : CatalogueEvent
{
    public CreatureType CreatureType { get; set; } = creatureType;
}

public abstract class LeaderboardEvent(LeaderboardId id = LeaderboardId.NONE) : CatalogueEvent
{
    public LeaderboardId Id { get; } = id;
}

public abstract class AchievementEvent(string? id = null) : CatalogueEvent
{
    public string? AchievementId { get; } = id;
}

/// <summary>Customer support.</summary>
public abstract class SupportEvent : CatalogueEvent;

/// <summary>The view through the camera.</summary>
public abstract class AREvent : CatalogueEvent;

/// <summary>The start of the program.</summary>
public abstract class BootstrapEvent(GameInitStep? initStep = null) : CatalogueEvent
{
    public GameInitStep? InitStep { get; set; } = initStep;
}

/// <summary>What the player chose in the preferences.</summary>
public abstract class UserSettingsEvent : CatalogueEvent;
