namespace Trelvane.Events;

/// <summary>Points of interest on the map.</summary>
public abstract class PlayableLocationsEvent : CatalogueEvent;

public sealed class PlayableLocationEntitiesSpawnedEvent(List<PlayableLocationEntity> locations) : PlayableLocationsEvent
{
    public List<PlayableLocationEntity> Locations { get; } = locations;
}

public sealed class PlayableLocationEntitiesDespawnedEvent(List<PlayableLocation> locations) : PlayableLocationsEvent
{
    public List<PlayableLocation> Locations { get; } = locations;
}

/// <summary>The player tapped one.</summary>
public sealed class PlayableLocationEntitySelectedEvent(PlayableLocationEntity location) : PlayableLocationsEvent
{
    public PlayableLocationEntity Location { get; } = location;
}
