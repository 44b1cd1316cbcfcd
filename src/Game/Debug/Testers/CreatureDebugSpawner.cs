namespace Nimbara.Creatures.Utils;

/// <summary>Puts any species on any path of the sky.</summary>
public sealed class CreatureDebugSpawner : Component
{
    private static readonly CreatureType[] species = Enum.GetValues<CreatureType>();

    private readonly List<CreatureAIController> stagedCreatures = [];
    private CreatureType creatureToSpawn;
    private FlightPathModel? selectedPath;

    /// <summary>The flight of the creatures.</summary>
    public required CreatureAIModel StagingModel { get; init; }

    public required IReadOnlyList<FlightPathModel> Paths { get; init; }

    public required Map Map { get; init; }

    public required DropDown CreatureSelectDropdown { get; init; }

    public required DropDown PathSelectDropdown { get; init; }

    /// <summary>Moves all creatures along their paths.</summary>
    public required Slider PosSlider { get; init; }

    /// <summary>The speed of all creatures.</summary>
    public required Slider SpeedSlider { get; init; }

    public void SpawnNewCreature()
    {
        var type = creatureToSpawn;
        Log.Info($"Spawning Staged {type}");
        // A copy, because the next creature may take another path.
        var flight = StagingModel.For(type);
        flight.IdealPathPrefab = selectedPath ?? flight.IdealPathPrefab;
        EventManager.TriggerEvent(new SpawnCreatureAIEvent(flight, Map, mover =>
        {
            mover.View.Owner.Name = $"Staged_{type}";
            stagedCreatures.Add(mover);
            mover.OnCreatureSpawnedCallback += OnSpawned;

            void OnSpawned(CreatureView view)
            {
                mover.OnCreatureSpawnedCallback -= OnSpawned;
                view.EnableModel(true);
                // Later, because until then the creature takes on what the player knows of its species.
                EventManager.SubscribeEventListener<CreaturesFinishedSpawningEvent>(Show);

                void Show(CreaturesFinishedSpawningEvent e)
                {
                    EventManager.UnsubscribeEventListener<CreaturesFinishedSpawningEvent>(Show);
                    view.VisibilityState = CreatureVisibilityState.UNLOCKED;
                    Log.Info($"{type} Spawned");
                }
            }
        }));
    }

    public void RemoveAllStagedCreatures()
    {
        stagedCreatures.ForEach(static creature => creature.Destroy());
        stagedCreatures.Clear();
    }

    protected override void OnCreated()
    {
        CreatureSelectDropdown.Options.AddRange(species.Select(static type => type.ToString()));
        CreatureSelectDropdown.SetQuietly(0);
        CreatureSelectDropdown.Changed += index => creatureToSpawn = species[index];
        PathSelectDropdown.Options.AddRange(Paths.Select(static path => path.PathID));
        PathSelectDropdown.SetQuietly(0);
        PathSelectDropdown.Changed += index => selectedPath = Paths[index];
        (creatureToSpawn, selectedPath) = (species[0], Paths.Count > 0 ? Paths[0] : null);
        SpeedSlider.Value = CreatureAIController.GlobalSpeedFactor;
        SpeedSlider.Changed += static speed => CreatureAIController.GlobalSpeedFactor = speed;
        PosSlider.Value = CreatureAIController.GlobalDistanceOffset;
        PosSlider.Changed += static offset => CreatureAIController.GlobalDistanceOffset = offset;
    }
}
