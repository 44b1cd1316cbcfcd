using System.Collections;

namespace Nimbara.Util.CreatureViewer;

/// <summary>Shows a creature from all sides, with panels to change its look.</summary>
public sealed partial class DebugCreatureViewer : Component
{
    private const float LoadDelay = 0.125f;

    private readonly Subscriptions subscriptions = new();
    private CreatureType cachedSpawnTargetsForType;
    private SceneObject? spawnedCreature;
    private CreaturePulse? pulse;

    /// <summary>The number of the last load, so that only the last creature is shown.</summary>
    private int loads;

    public required CreatureModelCollection CreatureCollection { get; init; }

    public required CreatureScanningModel ResearchModel { get; init; }

    /// <summary>The parent of the creature.</summary>
    public required SceneObject SpawnRoot { get; init; }

    public required DropDown CreatureDropdown { get; init; }

    public required DropDown ModeDropdown { get; init; }

    /// <summary>Covers everything while something is loading.</summary>
    public required SceneObject LoadingOverlay { get; init; }

    public required ColourPickerUIControl ColourPicker { get; init; }

    public required EntityMaterialDebugUI MaterialDebugUI { get; init; }

    public required XRSkyboxDebugUI SkyboxDebugUI { get; init; }

    public required PostProcessDebugUI PostProcessDebugUI { get; init; }

    public float Scale { get; set; } = 0.1f;

    /// <summary>How far away it is.</summary>
    public float Offset { get; set; } = 15;

    /// <summary>Degrees for ten pixels.</summary>
    public float DragSensitivity { get; init; } = 1;

    /// <summary>Of the light that runs over the body, in units a second.</summary>
    public float PulseRadiusSpeed { get; init; } = 1;

    public bool IsCreatureSpawned => spawnedCreature.Exists();

    public CreatureViewerUIMode CreatureViewerUIMode
    {
        get;
        set
        {
            field = value;
            ShowPanel(value);
        }
    } = CreatureViewerUIMode.EntityMaterial;

    /// <summary>Replaces the current creature.</summary>
    /// <param name="creatureAsset">As in <see cref="CreatureModel.CreatureAsset"/>.</param>
    public void LoadCreature(string creatureAsset)
    {
        LoadingOverlay.Active = true;
        spawnedCreature?.Destroy();
        spawnedCreature = null;
        pulse = null;
        ColourPicker.Close();
        foreach (var row in MaterialDebugUI.UIElementRoot.Children.ToList())
            row.Destroy();
        Run(Load(creatureAsset, ++loads));
    }

    protected override void OnStarted()
    {
        EventManager.TriggerEvent(new DebugLogEvent("Creature Viewer Online!"));
        LoadingOverlay.Active = false;
        ModeDropdown.Options.AddRange(Enum.GetNames<CreatureViewerUIMode>());
        ModeDropdown.SetQuietly((int)CreatureViewerUIMode);
        ModeDropdown.Changed += mode => CreatureViewerUIMode = (CreatureViewerUIMode)mode;
        ShowPanel(CreatureViewerUIMode);
        CreatureDropdown.Options.AddRange(CreatureCollection.List.Select(static creature => creature.CreatureID.ToString()));
        CreatureDropdown.SetQuietly(0);
        CreatureDropdown.Changed += Choose;
        Choose(0);
        subscriptions.Add<CreatureScanningPulseEffectEvent>(e =>
        {
            Log.Info("Starting Pulse");
            pulse?.Start(e.SpawnPos);
        });
    }

    protected override void OnUpdate()
    {
        if (spawnedCreature.Exists())
            (SpawnRoot.LocalScale, SpawnRoot.LocalPosition) = (new Vector3(Scale), new Vector3(0, 0, Offset));
        pulse?.Grow(PulseRadiusSpeed);
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void ShowPanel(CreatureViewerUIMode mode)
    {
        MaterialDebugUI.Owner.Active = mode is CreatureViewerUIMode.EntityMaterial;
        SkyboxDebugUI.Owner.Active = mode is CreatureViewerUIMode.SkyboxSelection;
        PostProcessDebugUI.Owner.Active = mode is CreatureViewerUIMode.PostProcessing;
        if (mode is CreatureViewerUIMode.PostProcessing)
            PostProcessDebugUI.RefreshPostProcessVolume();
        ColourPicker.Close();
    }

    private void Choose(int index)
    {
        var creature = CreatureCollection.List[index];
        cachedSpawnTargetsForType = creature.CreatureID;
        LoadCreature(creature.CreatureAsset);
    }

    private IEnumerator Load(string creatureAsset, int load)
    {
        yield return Wait.Seconds(LoadDelay);
        var loading = CreatureTemplate.LoadAsync(creatureAsset);
        yield return Wait.Until(() => loading.IsCompleted);
        if (load != loads)
            yield break;
        LoadingOverlay.Active = false;
        if (loading is { IsCompletedSuccessfully: true, Result: { } template })
            Show(template.Build());
        else
            Log.Error("Could not spawn creature");
    }

    private void Show(SceneObject creature)
    {
        spawnedCreature = SpawnRoot.AddChild(creature);
        if (creature.Get<CreatureView>() is { } view)
        {
            view.SetCreatureType(cachedSpawnTargetsForType);
            view.SetupVisibilityController();
            view.VisibilityState = CreatureVisibilityState.UNLOCKED;
            pulse = new CreaturePulse(view);
        }

        MaterialDebugUI.Init(creature);
    }
}
