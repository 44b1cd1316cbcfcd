namespace Nimbara.CreatureResearch;

/// <summary>Counts the score of one research flight.</summary>
public sealed class CreatureResearchController : Controller<CreatureResearchModel, CreatureResearchView>
{
    private const string LogTag = "<color=grey>CreatureResearch</color>: ";

    private readonly Subscriptions subscriptions = new();
    private int researchScore;
    private int scorePerTarget;

    public CreatureView SelectedCreature { get; private set; } = null!;

    public bool IsInResearchTutorial { get; private set; }

    private static CreatureResearchConfig Config => GameParameters.Current.CreatureResearchConfig;

    public void Configure(CreatureView creature, CreatureResearchView view, bool isInTutorial)
    {
        (SelectedCreature, IsInResearchTutorial) = (creature, isInTutorial);
        scorePerTarget = isInTutorial ? ScorePerTargetForTutorial() : Config.ResearchScorePerTarget;
        BindView(view);
    }

    public override void BindView(CreatureResearchView view)
    {
        base.BindView(view);
        EventManager.TriggerEvent(new StartResearchGameEvent());
        view.SetResearchUI();
        AnalyticsService.Current.TrackActivateCreatureResearch(
            true, "", SelectedCreature.VisibilityState.ToString(), "", SelectedCreature.CreatureType.ToString(), "");
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.MAPMODE, false));
        subscriptions.Add<CreatureTargetScannedEvent>(OnTargetScanned);
        subscriptions.Add<CreatureScanningFinishedEvent>(_ => OnResearchComplete());
    }

    public void Destroy() => subscriptions.End();

    /// <summary>High enough for the few targets of the tutorial to reach the first level.</summary>
    private int ScorePerTargetForTutorial()
    {
        var needed = Model.TryGetCreatureLevels(SelectedCreature.CreatureType, out var levels) && levels.Levels is [var first, ..]
            ? first.ResearchScore
            : Config.ResearchLevelUpScoreForTutorial;
        return (int)Math.Ceiling(needed / (double)Config.ResearchTargetsCountForTutorial);
    }

    private void OnTargetScanned(CreatureTargetScannedEvent e)
    {
        e.SpawnNextTarget?.Invoke();
        researchScore += scorePerTarget;
        View.UpdateScore(researchScore);
        EventManager.TriggerEvent(new ShowScoreAnimationForTargetScannedEvent(scorePerTarget));
    }

    private void OnResearchComplete()
    {
        Log.Info($"{LogTag}Research complete");
        if (IsInResearchTutorial)
            EventManager.TriggerEvent(new TutorialStepCompleteEvent(TutorialSequenceID.FIELD_GUIDE_SEQUENCE, TutorialStepType.CREATURE_RESEARCH_FINISHED));
        View.ExitResearch();
        EventManager.TriggerEvent(new ResearchCompleteEvent(researchScore, SelectedCreature));
        EventManager.TriggerEvent(new MapCreatureDeselectedEvent());
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.MAPMODE, true));
    }
}
