using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Creatures;

/// <summary>Knows all species, makes the creatures in the sky, and records what the player discovers about them.</summary>
public sealed partial class CreatureManager : Singleton<CreatureManager>
{
    private const string LogTag = "<color=yellow>[CreatureManager]</color>";

    private readonly Subscriptions subscriptions = new();

    /// <summary>The species of the published game.</summary>
    public required CreatureModelCollection StagingCreatures { get; init; }

    /// <summary>The species of the content that is still being written.</summary>
    public required CreatureModelCollection DevCreatures { get; init; }

    public required CreatureSpawnConfig SpawnConfig { get; init; }

    public CreatureVisibilityData VisibilityData { get; init; } = new();

    public CreatureWellnessVisualModel WellnessDateModel { get; init; } = new();

    /// <summary>Holds everything that flies. Switched off while the world is out of sight.</summary>
    public SceneObject Flights { get; init; } = new("Flights");

    /// <summary>The scene in which a creature is met for the first time.</summary>
    public string UnlockScene { get; init; } = "";

    /// <summary>Holds the markers of creatures on the map.</summary>
    public Element? CreatureUIinfoContainer { get; init; }

    public Func<CreatureMarker>? CreatureInfoUIMarkerPrefab { get; init; }

    /// <summary>Every creature since the game started, including those that have flown away.</summary>
    public Dictionary<CreatureGUID, CreatureController> SpawnedCreatures { get; } = [];

    /// <summary>The one whose panel is open on the map.</summary>
    public CreatureController? CurrentSelectedCreature { get; set; }

    /// <summary>The species that the unlock scene shows.</summary>
    public CreatureType CreatureToUnlock { get; private set; } = CreatureType.AXOLOTL;

    /// <summary>Whether the unlock scene is open.</summary>
    public bool IsUnlocking { get; private set; }

    /// <summary>The species for this player: developers can switch to those in development.</summary>
    public CreatureModelCollection CreatureCollection => PrefsUtil.GetBool(PrefsUtil.DEV_STORY) ? DevCreatures : StagingCreatures;

    public List<CreatureModel> Creatures => CreatureCollection.List;

    public static IReadOnlyList<HealthLevelConfig> HealthLevelConfig => GameParameters.Current.CreatureWellnessConfig?.CreatureHealthConfig.HealthConfig ?? [];

    private static CreaturesState? State => GameStateManager.Instance?.CreaturesState;

    public static bool TryGetCreatureModel(CreatureType creatureType, [NotNullWhen(true)] out CreatureModel? creature)
    {
        creature = null;
        return Instance?.CreatureCollection.TryGetCreature(creatureType, out creature) ?? false;
    }

    protected override void OnEnabled()
    {
        subscriptions.Add<SpawnCreatureEvent>(e => _ = SpawnCreatureAsync(e.CreatureType, e.Callback));
        subscriptions.Add<SpawnCreatureAIEvent>(OnSpawnCreatureAI);
        subscriptions.Add<CreatureFindClosestCreatureEvent>(e => e.Callback(FindClosestCreature()));
        subscriptions.Add<CoreChangeGameModeEvent>(e => Flights.Active = e.GameMode is not GameMode.MERGE);
        SubscribeToDiscovery();
        SubscribeToSelection();
    }

    protected override void OnStarted()
    {
        // Creatures of another day will not be back.
        State?.CreatureWellness.RemoveAll(static wellness => !wellness.IsOfToday);
        ResumeReveal();
        ReadConfiguration();
    }

    protected override void OnDisabled() => subscriptions.End();

    /// <summary>Published values may replace the authored ones while the game runs.</summary>
    private void ReadConfiguration()
    {
        if (ConfigService.Read<CreaturePathSpawnConfig>(ConfigKey.Creature_SpawnConfig) is { IsOverrideEnabled: true } spawning)
            SpawnConfig.CreaturePathSpawnConfig = spawning;
        if (ConfigService.Read<InitialCreatureStateCollection>(ConfigKey.Creature_InitialState) is not { IsOverrideEnabled: true } initial)
            return;
        SpawnConfig.InitialCreatureState = initial;
        foreach (var creature in Creatures)
            Override(creature, initial);
    }

    private static void Override(CreatureModel creature, InitialCreatureStateCollection initial)
    {
        if (initial.InitialCreatureStates?.Find(state => state.CreatureType == creature.CreatureID) is not { } state)
        {
            Log.Info($"{creature.CreatureID} isn't in the initial state config");
            return;
        }

        (creature.EnabledAtStart, creature.SpawnSickChance) = (state.IsEnabled, state.IsSickChance);
        if (state.IsEnabled && GameStateManager.Instance?.TutorialState is { } tutorial && !tutorial.IsCompleted(initial.TutorialStepCutoff))
            State?.SetCreatureUnlockStatus(creature.CreatureID, state.VisState);
    }
}
