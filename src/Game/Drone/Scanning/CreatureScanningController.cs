namespace Nimbara.CreatureResearch;

/// <summary>One scanning game on one creature, from the first target to the end.</summary>
public sealed class CreatureScanningController : Controller<CreatureScanningModel, CreatureScanningView>
{
    private const string LogTag = "<color=grey>CreatureScanning</color>: ";

    private readonly Subscriptions subscriptions = new();
    private ResearchTargetGenerator? researchTargetGenerator;
    private CreaturePulse? pulse;
    private List<CreatureResearchTargetModel>? difficultyTargets;
    private CreatureScanningState creatureScanningState;
    private bool isInTutorial;
    private int prevTargetIndex;
    private int targetIndex = -1;

    public CreatureController SelectedCreatureController { get; private set; } = null!;

    /// <summary>Holds the marks that lie over the picture.</summary>
    public required Element Overlay { get; init; }

    public CreatureView SelectedCreature => SelectedCreatureController.View;

    public override void Initialize(CreatureScanningModel model)
    {
        base.Initialize(model);
        subscriptions.Add<SpawnScanningTarget>(OnSpawnScanningTarget);
    }

    public void Configure(CreatureController creature, CreatureScanningView view, CreatureScanningState state, bool isInTutorial)
    {
        (SelectedCreatureController, creatureScanningState, this.isInTutorial) = (creature, state, isInTutorial);
        researchTargetGenerator = SelectedCreature.Owner.Add(new ResearchTargetGenerator { Overlay = Overlay, CreatureScanningState = state });
        pulse = new CreaturePulse(SelectedCreature);
        BindView(view);
    }

    public override void BindView(CreatureScanningView view)
    {
        base.BindView(view);
        view.Configure(SelectedCreature, creatureScanningState, Model.GetReticleFillColor(creatureScanningState), isInTutorial);
        view.OnScanningFinished += OnScanningComplete;
        AnalyticsService.Current.TrackActivateCreatureResearch(
            true, "", SelectedCreature.VisibilityState.ToString(), "", SelectedCreature.CreatureType.ToString(), "");
        EventManager.TriggerEvent(new CoreSetBottomBarInteractableEvent(false));
        subscriptions.Add<CreatureWellnessExitHealingEvent>(OnCreatureWellnessExitHealing);
    }

    public void OnCreatureResearchPulseEffectEvent(Vector3 position) => pulse?.Start(position);

    /// <summary>In every frame.</summary>
    public void UpdateEffects() => pulse?.Grow(Model.ResearchPulseSpeed);

    public void Destroy()
    {
        subscriptions.End();
        if (researchTargetGenerator.Exists())
        {
            researchTargetGenerator.DestroyTarget();
            researchTargetGenerator.Destroy();
        }

        pulse?.Remove();
        View.OnScanningFinished -= OnScanningComplete;
        View.StopAllAudio();
        EventManager.TriggerEvent(new CoreSetBottomBarInteractableEvent(true));
    }

    private void OnSpawnScanningTarget(SpawnScanningTarget e)
    {
        difficultyTargets ??= FindTargets(e.TargetDifficulty);
        if (difficultyTargets.Count == 0)
            return;
        ChooseTarget(difficultyTargets.Count);
        var record = difficultyTargets[targetIndex];
        if (FindBody()?.Find(record.TargetObjectName) is { } node)
            e.OnTargetSpawned?.Invoke(researchTargetGenerator!.SpawnResearchTarget(SelectedCreature, node, record));
        else
            Log.Error($"Missing Target for node {record.TargetObjectName}");
    }

    /// <summary>Looked up once for each game.</summary>
    private List<CreatureResearchTargetModel> FindTargets(TargetDifficulty difficulty)
    {
        var species = SelectedCreature.CreatureType;
        if (!Model.TryGetResearchTarget(species, out var collection))
        {
            Log.Error($"Missing Target Collection for Creature Type {species}");
            return [];
        }

        researchTargetGenerator!.TargetColor =
            creatureScanningState is CreatureScanningState.RESEARCH ? collection.TargetTextureColor : Model.GetReticleFillColor(creatureScanningState);
        if (collection.TryGetResearchTargetWithDifficulty(difficulty, out var targets))
            return targets;
        Log.Error($"Missing Target Collection for Creature Type {species} with Target Difficulty {difficulty}");
        return [];
    }

    /// <summary>In order during the tutorial; later at random, but never the same twice in a row.</summary>
    private void ChooseTarget(int count)
    {
        if (isInTutorial)
        {
            targetIndex = (targetIndex + 1) % count;
        }
        else
        {
            do
                targetIndex = Chance.Range(0, count);
            while (count > 1 && targetIndex == prevTargetIndex);
        }

        prevTargetIndex = targetIndex;
    }

    /// <summary>The body that carries the target; in a swarm, that of a random member.</summary>
    private SceneObject? FindBody()
    {
        if (!SelectedCreature.IsFlockOfCreature)
            return SelectedCreature.Owner;
        var members = SelectedCreature.Owner.GetAllInChildren<CreatureSkin>();
        return members.Count > 0 ? members[Chance.Range(0, members.Count)].Owner : null;
    }

    private void OnCreatureWellnessExitHealing(CreatureWellnessExitHealingEvent e)
    {
        // No target may be left to scan.
        researchTargetGenerator!.DestroyTarget();
        View.IsForcefullyCanceled = e.IsCreatureFullyHealed;
        View.Finish();
    }

    private void OnScanningComplete()
    {
        Log.Info($"{LogTag}Creature Scanning complete");
        researchTargetGenerator!.DestroyTarget();
        var isCanceledForcefully = View.IsForcefullyCanceled;
        View.SetScanningCompleteUI();
        EventManager.TriggerEvent(new CreatureScanningFinishedEvent(SelectedCreatureController, isCanceledForcefully));
        EventManager.TriggerEvent(new MapCreatureDeselectedEvent());
        View.CompleteScanning();
    }
}
