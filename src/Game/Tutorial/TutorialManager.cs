namespace Nimbara.Tutorial;

/// <summary>Starts the tutorial when the game is ready, and makes what its steps need.</summary>
public sealed partial class TutorialManager : Component
{
    private readonly Subscriptions subscriptions = new();
    private GameMode currentGameMode = GameMode.MAP;

    /// <summary>Whether the tutorial runs.</summary>
    public static bool IsTutorialActive { get; private set; }

    /// <summary>Null after it was ended.</summary>
    public TutorialController? TutorialController { get; private set; }

    /// <summary>The tutorial that is played; null before it begins.</summary>
    public TutorialModel? TutorialModel { get; private set; }

    protected override void OnCreated()
    {
        IsTutorialActive = false;
        TutorialController = new TutorialController();
    }

    protected override void OnEnabled()
    {
        subscriptions.Add<CoreAssetLoadCompleteEvent>(_ =>
        {
            if (GameParameters.Current.ShowTutorial)
                Initialize();
            else
                Log.Info("Tutorial disabled");
        });
        subscriptions.Add<TutorialDestroyEvent>(_ => TearDown());
        subscriptions.Add<TutorialForceCompleteEvent>(OnForceComplete);
        subscriptions.Add<TutorialStepEnterEvent>(OnStepEnter);
        subscriptions.Add<TutorialStepExitEvent>(OnStepExit);
        subscriptions.Add<CoreChangeGameModeEvent>(OnChangeGameMode);
        // Whoever has done something knows how, even if they were quicker than the lesson or missed parts of it.
        subscriptions.Add<CreatureUnlockEndsEvent>(_ => EndLesson(TutorialSequenceID.CREATURE_UNLOCK_SEQUENCE, TutorialStepType.CREATURE_UNLOCK_STARTED));
        subscriptions.Add<CreatureLevelUpEvent>(_ => EndLesson(TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE, TutorialStepType.SELECT_CREATURE));
        subscriptions.Add<CreatureWellnessOnCreatureHealedEvent>(_ => EndLesson(TutorialSequenceID.WELLNESS_GAME_SEQUENCE, TutorialStepType.SELECT_SICK_CREATURE));
    }

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnDestroyed() => IsTutorialActive = false;

    private void Initialize()
    {
        if (IsTutorialActive || TutorialController is not { } controller)
            return;
        TutorialModel = TutorialModel.Load();
        Log.Info($"TutorialManager is using {(PrefsUtil.GetBool(PrefsUtil.DEV_STORY) ? "Dev" : "Prod")}TutorialModel!");
        controller.Initialize(TutorialModel);
        controller.TutorialState = GameStateManager.Instance?.TutorialState;
        controller.CharacterModelList = Definitions.Read<CharacterModelList>("story/characters");
        if (Assets.Build(TutorialModel.TutorialView) is not { } layer || layer.Get<TutorialView>() is not { } view)
        {
            Log.Error($"There is no tutorial view {TutorialModel.TutorialView}.");
            return;
        }

        controller.BindView(view);
        IsTutorialActive = true;
        Owner.Children.Add(layer);
    }

    private void TearDown()
    {
        TutorialController?.Destroy();
        TutorialController = null;
        IsTutorialActive = false;
        Log.Info("Tutorial destroyed.");
    }

    private static void OnForceComplete(TutorialForceCompleteEvent e)
    {
        if (GameStateManager.Instance?.TutorialState is not { } state)
            return;
        state.Sequences = [.. TutorialModel.Load(isDevelopment: false).Sequences
            .Select(static sequence => new TutorialSequenceState(sequence.ID, completed: true, currentStep: 0, isLocked: false))];
        _ = state.Save();
        e.Callback?.Invoke();
    }

    /// <summary>Completes a sequence that has reached this step.</summary>
    private void EndLesson(TutorialSequenceID id, TutorialStepType step)
    {
        if (TutorialModel?.TryFindIndexes(id, step, out var indexes) == true && TutorialController?.TutorialState?.TryGetSequence(id, out var progress) == true
            && !progress.Completed && progress.CurrentStep >= indexes[0])
            EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(id));
    }

    /// <summary>Some lessons are over as soon as the player goes elsewhere.</summary>
    private void OnChangeGameMode(CoreChangeGameModeEvent e)
    {
        if (e.GameMode == currentGameMode || TutorialController?.TutorialState is not { } state || TutorialModel is null)
            return;
        currentGameMode = e.GameMode;
        foreach (var sequence in TutorialModel.Sequences)
        {
            if (sequence.CompleteOnGameModeChange && state.RequirementsMet(sequence.ID) && !state.IsCompleted(sequence.ID))
                EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(sequence.ID));
        }
    }
}
