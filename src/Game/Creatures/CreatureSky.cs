namespace Nimbara.Creatures;

/// <summary>Everything that flies above the map. Its origin is the player.</summary>
public sealed class CreatureSky : SceneObject
{
    public CreatureSky(MapWorld world) : base("Sky")
    {
        var creatures = CreatureModelCollection.Load();
        Manager = new CreatureManager
        {
            // Both stories have the same giants.
            StagingCreatures = creatures, DevCreatures = creatures,
            SpawnConfig = CreatureSpawnConfig.Load(),
            WellnessDateModel = CreatureWellnessVisualModel.Load(),
            Flights = new SceneObject("Flights") { Active = false },
            UnlockScene = SceneNames.CreatureUnlock, CreatureUIinfoContainer = Markers, CreatureInfoUIMarkerPrefab = static () => new CreatureMarker(),
        };
        Components.Add(Manager);
        Components.Add(new CreatureAirTrafficControl { CreatureManager = Manager, Plan = FlightPlan.Load(), Map = world.Map });
        Children.Add(Manager.Flights);
    }

    public CreatureManager Manager { get; }

    /// <summary>The markers of creatures, above the map.</summary>
    public Element Markers { get; } = new("Creature markers") { Tags = { InputManager.UICanvasTag }, Components = { new Canvas { Order = Layers.Hud - 3 } } };
}
