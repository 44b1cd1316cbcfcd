using System.Globalization;

namespace Nimbara.UI.News;

/// <summary>Shows a news item once, when the player reaches its level or mission.</summary>
public sealed class NewsPopupController(NewsItem newsItemData) : Controller<Model, NewsPopupView>
{
    private const string LogTag = NewsManager.LOG_TAG;

    private readonly Subscriptions subscriptions = new();

    /// <summary>Shows it immediately, or waits for its level or mission.</summary>
    public void Bind()
    {
        if (newsItemData.PlacementOption is PlacementOption.OPEN)
            Show();
        else if (string.IsNullOrEmpty(newsItemData.PlacementParameter))
            Log.Error($"{LogTag} Data is null or placement parameter is missing.");
        else if (newsItemData.PlacementOption is PlacementOption.LEVEL)
            WaitForLevel(newsItemData.PlacementParameter);
        else
            WaitForMission(newsItemData.PlacementParameter);
    }

    public override void BindView(NewsPopupView view)
    {
        base.BindView(view);
        // Without a button that opens something, the news can still be read.
        view.Owner.Get<PopupDisplay>()!.ClosesOnAccept = false;
        view.OptionalText.Owner.Active = !string.IsNullOrEmpty(newsItemData.OptionalText);
        view.OptionalText.Text = newsItemData.OptionalText ?? "";
        FetchImage(view);
        FetchBody(view);
    }

    private void WaitForLevel(string parameter)
    {
        if (!int.TryParse(parameter, CultureInfo.InvariantCulture, out var level))
            return;
        if (CurrencyManager.Instance?.PlayerLevel >= level)
        {
            Show();
            return;
        }

        Log.Info($"{LogTag} Level not reached for news popup, adding listener.");
        subscriptions.Add<LevelUpEvent>(e =>
        {
            if (e.Level >= level)
                Show();
        });
    }

    private void WaitForMission(string mission)
    {
        if (GameStateManager.Instance?.StoryState is not { } story)
            Log.Error($"{LogTag} Story state is null.");
        else if (story.currentMissionID == mission)
            Show();
        else
            subscriptions.Add<CoreMissionIntroCompleteEvent>(e =>
            {
                if (e.MissionModel.MissionID == mission)
                    Show();
            });
    }

    private void Show()
    {
        Log.Info($"{LogTag} Show news popup at [{newsItemData.PlacementOption}]");
        subscriptions.End();
        EventManager.TriggerEvent(new PopupShowEvent<NewsPopupController>(
            PopupTemplateType.NewsPopup, id: newsItemData.Id!, buttonText: newsItemData.ButtonText ?? "", successCallback: Act,
            closeOnModalTap: false, popupData: new(this), playAnimationOnClose: true));
        if (LocalSettingsManager.Instance is not { } settings)
            return;
        settings.News.NewsState[newsItemData.Id!] = Clock.UtcNow;
        settings.Save();
    }

    private void Act()
    {
        switch (newsItemData.ActionOption)
        {
            case ActionOption.URL when !IsOnTheWeb(newsItemData.OnActionUrl):
                Log.Error($"{LogTag} OnActionUrl is missing.");
                return;
            case ActionOption.URL:
                Web.Open(newsItemData.OnActionUrl!);
                break;
            case ActionOption.SHOP:
                EventManager.TriggerEvent(new PopupOpenShopEvent(newsItemData.Id!, ""));
                break;
            case ActionOption.MERGE:
                EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
                break;
            case ActionOption.AR:
                EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.AR));
                break;
            case ActionOption.MAP:
                EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
                break;
        }

        EventManager.TriggerEvent(new PopupCloseEvent(newsItemData.Id!));
    }

    private async void FetchImage(NewsPopupView view)
    {
        view.ShowImage(null, isLoading: true);
        var picture = IsServed(newsItemData.ImageUrl) ? await RemoteResource.GetRemoteTexture(newsItemData.ImageUrl!) : null;
        if (picture is null)
            Log.Error($"{LogTag} News popup image texture or location is null.");
        if (view.Exists())
            view.ShowImage(picture, isLoading: false);
    }

    private async void FetchBody(NewsPopupView view)
    {
        view.ShowNews("", isLoading: true);
        var text = "";
        if (IsServed(newsItemData.NewsUrl))
        {
            var answer = await Web.Get(newsItemData.NewsUrl!);
            // An error page must not be shown as news.
            if (answer.Outcome is WebOutcome.Success)
                text = answer.Text;
            else
                Log.Error($"{LogTag} News story {newsItemData.Id} cannot be read: {answer.Error}");
        }

        if (view.Exists())
            view.ShowNews(text, isLoading: false);
    }

    /// <summary>Published addresses must not open anything but web pages.</summary>
    private static bool IsOnTheWeb(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp);

    /// <summary>On the web, or shipped with the game.</summary>
    private static bool IsServed(string? address) => IsOnTheWeb(address) || address?.StartsWith("shipped:", StringComparison.Ordinal) == true;
}
