using System.Collections;
using System.Globalization;

namespace Nimbara.Creatures;

/// <summary>
/// Decides which creatures fly where: those of the day in every map cell round the player, and those that come to the
/// player.
/// </summary>
public sealed class CreatureAirTrafficControl : Component
{
    /// <summary>How many creatures a cell may draw at most to make up for flights that it has had before.</summary>
    private const int MaxDuplicateSpawnTries = 10;

    /// <summary>The flights that each cell has had since the game started. No cell gets the same one twice.</summary>
    private readonly HashSet<string> trackedCreatureSeeds = [];
    private readonly Dictionary<ulong, List<CreatureAIController>> activeCreatureCells = [];
    private readonly Subscriptions subscriptions = new();

    private MapS2CellChangedEvent? lastS2CellEventCallback;
    private bool waitingForCreatureDeselection;

    /// <summary>The cell that the map is gliding to; 0 when it has arrived.</summary>
    private ulong expectedCell;

    private GameMode currentGameMode;
    private CreatureAIController? spawnedCreatureInPlayerRadius;

    public required CreatureManager CreatureManager { get; init; }

    public required FlightPlan Plan { get; init; }

    public required Map Map { get; init; }

    private CreaturePathSpawnConfig Config => CreatureManager.SpawnConfig.CreaturePathSpawnConfig;

    protected override void OnCreated()
    {
        subscriptions.Add<MapS2CellChangedEvent>(e => UpdateCreaturesToS2CellsNearby(e, isForced: false));
        subscriptions.Add<MapPlayerFollowAfterCreatureDeselectedEvent>(_ => CatchUp());
        subscriptions.Add<CoreChangeGameModeEvent>(e => currentGameMode = e.GameMode);
        subscriptions.Add<SpawnCreatureInPlayerRadiusEvent>(OnSpawnCreatureInPlayerRadius);
    }

    protected override void OnUpdate()
    {
        if (expectedCell != 0 && lastS2CellEventCallback is { } e && S2CellUtil.GetCellId(Map.Center, Config.S2CreatureSpawnLevel) == expectedCell)
            UpdateCreaturesToS2CellsNearby(e, isForced: false);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void CatchUp()
    {
        if (!waitingForCreatureDeselection)
            return;
        waitingForCreatureDeselection = false;
        if (lastS2CellEventCallback is { } e)
            UpdateCreaturesToS2CellsNearby(e, isForced: true);
    }

    private void UpdateCreaturesToS2CellsNearby(MapS2CellChangedEvent e, bool isForced)
    {
        var level = Config.S2CreatureSpawnLevel;
        if (!e.TryGetNewCellAtLevel(level, out var wanted))
            return;
        lastS2CellEventCallback = e;
        Log.Info($"{GetType().FullName} Player Entered New Level {level} S2 CELL");
        if (!isForced && (CreatureManager.CurrentSelectedCreature is not null || currentGameMode is GameMode.DRONE))
        {
            Log.Info($"{GetType().FullName} Not updating spawned creatures because camera is focused on current creature selected");
            waitingForCreatureDeselection = true;
            expectedCell = 0;
            return;
        }

        waitingForCreatureDeselection = false;
        var center = S2CellUtil.GetCellId(Map.Center, level);
        // The map glides to the player, and the new surroundings fill up when it has arrived.
        expectedCell = center == wanted ? 0 : wanted;
        S2CellUtil.GetNearbyCells(center, level, Config.S2DistanceToDespawnCreatures, out var cellsInRange, out var neighbours);
        Despawn(cellsInRange);
        List<ulong> newCells = [.. neighbours.Prepend(center).Where(cell => !activeCreatureCells.ContainsKey(cell))];
        Log.Info($"{newCells.Count} New Cells to add Creatures to");
        Run(Spawn(newCells));
    }

    private void Despawn(List<ulong> cellsInRange)
    {
        foreach (var (cell, movers) in activeCreatureCells.Where(active => !cellsInRange.Contains(active.Key)).ToList())
        {
            movers.ForEach(static mover => mover.Destroy());
            Owner.Find(NameOf(cell))?.Destroy();
            Log.Info($"{GetType().FullName} Destroyed creatures from cell {cell}");
            if (movers.Count > 0)
                activeCreatureCells.Remove(cell);
        }
    }

    private IEnumerator Spawn(List<ulong> cells)
    {
        foreach (var cell in cells)
        {
            // Another pass may have filled it already.
            if (!activeCreatureCells.TryAdd(cell, []))
                continue;
            // Developers can switch it on to see the cell.
            Owner.AddChild(new SceneObject(NameOf(cell)) { Active = false, Components = { new S2CellVisualizer(Map, cell, new Color(0, 1, 1)) } });
            var draw = new DailyDraw(cell);
            var count = draw.Count(Config.MinCreaturesPerCell, Config.MaxCreaturesPerCell);
            for (var i = 0; i < count && Plan.MovementModels.Count > 0 && activeCreatureCells.ContainsKey(cell); i++)
            {
                var seed = draw.SeedOf(i, Clock.Now);
                var model = seed % Plan.MovementModels.Count;
                if (!trackedCreatureSeeds.Add(string.Create(CultureInfo.InvariantCulture, $"{cell}_{model}")))
                {
                    if (count < MaxDuplicateSpawnTries)
                        count++;
                    continue;
                }

                EventManager.TriggerEvent(new SpawnCreatureAIEvent(Plan.MovementModels[model], seed, Map, cell, mover => Keep(cell, mover)));
                yield return Wait.Seconds(Config.SpawnRate);
            }

            if (cell == cells[^1])
                MakeRoom();
        }
    }

    private static string NameOf(ulong cell) => string.Create(CultureInfo.InvariantCulture, $"S2 CELL {cell}");

    private void Keep(ulong cell, CreatureAIController mover)
    {
        if (activeCreatureCells.TryGetValue(cell, out var movers))
            movers.Add(mover);
        else
            mover.Destroy();
    }

    /// <summary>Hides the others while the player is to go to one of them.</summary>
    private static void MakeRoom()
    {
        if (Lessons.IsAt(TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE, TutorialStepType.SELECT_CREATURE)
            || Lessons.IsAt(TutorialSequenceID.WELLNESS_MAKE_GENERATOR_SEQUENCE, TutorialStepType.SELECT_SICK_CREATURE)
            || GameStateManager.Instance?.CreaturesState.Creatures.Values.Any(static creature => creature.CreatureRevealing) == true)
            EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(false));
    }

    private void OnSpawnCreatureInPlayerRadius(SpawnCreatureInPlayerRadiusEvent e)
    {
        if (!e.AllowMultiple && spawnedCreatureInPlayerRadius is { CurrentCreatureController: { IsTutorialCreature: true } present } there
            && present.CreatureType == e.CreatureType)
        {
            EventManager.TriggerEvent(new SpawnCreatureAIAfterUnlockEvent(there));
            e.SpawnCallback?.Invoke(present);
            return;
        }

        Log.Info($"Spawning {e.CreatureType} as Post Revealed");
        EventManager.TriggerEvent(new SpawnCreatureAIEvent(Plan.PostRevealCreatureModel.For(e.CreatureType), Map, mover =>
        {
            mover.View.Owner.Name = $"Revealed_{e.CreatureType}";
            spawnedCreatureInPlayerRadius = mover;
            mover.OnCreatureSpawnedCallback += OnSpawned;

            void OnSpawned(CreatureView view)
            {
                mover.OnCreatureSpawnedCallback -= OnSpawned;
                view.VisibilityState = CreatureVisibilityState.UNLOCKED;
                mover.SetOverallCompletion(e.StartingPathPercentComplete);
                var creature = mover.CurrentCreatureController!;
                creature.IsTutorialCreature = true;
                EventManager.TriggerEvent(new SpawnCreatureAIAfterUnlockEvent(mover));
                e.SpawnCallback?.Invoke(creature);
            }
        }, e.PathRadiusModifier));
    }
}
