namespace Nimbara.Leaderboards;

/// <summary>Creates the leaderboards, and opens their pop-ups.</summary>
public sealed class LeaderboardManager : Component
{
    private readonly Subscriptions subscriptions = new();
    private readonly List<LeaderboardController> leaderboardControllers = [];
    private bool endOfContentReached;

    /// <summary>Call it after the story is set up: the competition begins at the end of the story.</summary>
    public void Initialize()
    {
        subscriptions.Add<PlayLeaderboardCutsceneEvent>(OnPlayLeaderboardCutscene);
        subscriptions.Add<OpenLeaderboardEvent>(e => Open(e.Id, static (id, controller) => new PopupShowEvent<LeaderboardController>(
            PopupTemplateType.LeaderboardPopup, "Leaderboard", id, popupData: new(controller))));
        subscriptions.Add<OpenLeaderboardResultsEvent>(e => Open(e.Id, static (id, controller) => new PopupShowEvent<LeaderboardController>(
            PopupTemplateType.LeaderboardResultsPopup, "Leaderboard Results", $"{id}-RESULTS", closeCallback: controller.ClaimResults, popupData: new(controller))));

        var content = LeaderboardContent.Load();
        foreach (var model in content.LeaderboardDefinitions)
            CreateLeaderboard(model, content.LeaderboardRewardsModel);
    }

    protected override void OnCreated() =>
        subscriptions.Add<CoreSetEndOfContentReachedEvent>(e => endOfContentReached = e.IsEndOfTheContent);

    protected override void OnDestroyed()
    {
        subscriptions.End();
        leaderboardControllers.ForEach(static controller => controller.Destroy());
    }

    private void CreateLeaderboard(LeaderboardModel model, LeaderboardRewardsModel rewards)
    {
        var controller = new LeaderboardController { LeaderboardRewardsModel = rewards };
        controller.Initialize(model);
        leaderboardControllers.Add(controller);
        Log.Info($"{LeaderboardController.LogTag} Created leaderboard {model.LeaderboardId}");
        if (endOfContentReached)
            EventManager.TriggerEvent(new LeaderboardRefreshRequestEvent(model.LeaderboardId));
    }

    private LeaderboardController? Find(LeaderboardId id)
    {
        var controller = leaderboardControllers.Find(controller => controller.LeaderboardId == id);
        if (controller is null)
            Log.Error($"{LeaderboardController.LogTag} Unable to open leaderboard of type {id}");
        return controller;
    }

    private void Open(LeaderboardId id, Func<string, LeaderboardController, PopupShowEvent<LeaderboardController>> request)
    {
        if (Find(id) is { } controller)
            EventManager.TriggerEvent(request(id.ToString(), controller));
    }

    private void OnPlayLeaderboardCutscene(PlayLeaderboardCutsceneEvent e)
    {
        if (Find(e.Id) is not { } controller || controller.State.HasIntroCutScenePlayed)
            return;
        if (controller.Model.LeaderboardIntroCutsceneModel is { } intro)
            EventManager.TriggerEvent(new CorePlayCutsceneEvent(intro, End));
        else
            End();

        void End()
        {
            controller.State.HasIntroCutScenePlayed = true;
            _ = GameStateManager.Instance!.LeaderboardsState.Save();
            EventManager.TriggerEvent(new LeaderboardCutsceneCompleteEvent(e.Id));
        }
    }
}
