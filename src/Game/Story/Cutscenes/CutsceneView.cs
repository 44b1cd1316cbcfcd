namespace Nimbara.Story;

/// <summary>Plays one cut-scene at a time in the messenger, until the player has read it or skips it.</summary>
public sealed class CutsceneView : View
{
    private Action? onCutsceneComplete;

    public required Button SkipCutsceneButton { get; init; }

    public bool IsCutsceneActive { get; private set; }

    /// <param name="cutscene">The conversation.</param>
    /// <param name="onCutsceneComplete">Called once, when it has been read or skipped.</param>
    public void StartCutscene(CutsceneModel cutscene, Action? onCutsceneComplete)
    {
        if (IsCutsceneActive)
        {
            Log.Warning($"{StoryController.LOG_TAG} Cutscene view is currently playing a cutscene. {cutscene}");
            return;
        }

        this.onCutsceneComplete = onCutsceneComplete;
        IsCutsceneActive = true;
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        EventManager.TriggerEvent(new CoreHideUIEvent(true));
        EventManager.SubscribeEventListener<NimbaraMessengerExpositionReadEvent>(OnRead);
        SkipCutsceneButton.Owner.Active = true;
        EventManager.TriggerEvent(new NimbaraMessengerExpositionEvent(cutscene.Exposition));
    }

    /// <summary>The callback may start the next one.</summary>
    public void EndCutscene()
    {
        if (!IsCutsceneActive)
            return;
        EventManager.UnsubscribeEventListener<NimbaraMessengerExpositionReadEvent>(OnRead);
        SkipCutsceneButton.Owner.Active = false;
        IsCutsceneActive = false;
        EventManager.TriggerEvent(new CoreHideUIEvent(false));
        var complete = onCutsceneComplete;
        onCutsceneComplete = null;
        complete?.Invoke();
    }

    public void SkipCutscene()
    {
        EventManager.TriggerEvent(new NimbaraMessengerCloseEvent());
        EndCutscene();
    }

    protected override void OnCreated() => SkipCutsceneButton.Owner.Active = false;

    protected override void OnEnabled() => SkipCutsceneButton.Clicked.Add(OnSkipCutscene);

    protected override void OnDisabled() => SkipCutsceneButton.Clicked.Remove(OnSkipCutscene);

    protected override void OnDestroyed() => EventManager.UnsubscribeEventListener<NimbaraMessengerExpositionReadEvent>(OnRead);

    private void OnRead(NimbaraMessengerExpositionReadEvent e) => EndCutscene();

    private void OnSkipCutscene()
    {
        Log.Info("Trying to skip cutscene!");
        if (GameStateManager.Instance is { StoryState.showSkipWarning: true })
            EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.SkipStoryWarningPopup, successCallback: SkipCutscene));
        else
            SkipCutscene();
    }
}
