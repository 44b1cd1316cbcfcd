using System.Collections;

namespace Nimbara.UI.News;

/// <summary>Looks for news at the start of the game, but not during the first lessons.</summary>
public sealed class NewsManager : Component
{
    internal const string LOG_TAG = "<color=yellow>[NewsManager]</color>";

    /// <summary>In seconds.</summary>
    private const float InterstitialDelay = 1;

    private static readonly TutorialSequenceID[] tutorialDependencyList =
    [
        TutorialSequenceID.MISSION_SEQUENCE, TutorialSequenceID.SHOP_SEQUENCE, TutorialSequenceID.FIELD_GUIDE_SEQUENCE,
        TutorialSequenceID.CREATURE_UNLOCK_SEQUENCE, TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE,
    ];

    private readonly Subscriptions subscriptions = new();

    public void Initialize()
    {
        if (GameParameters.Current.ShowTutorial)
            subscriptions.Add<TutorialAllComponentsInitializedEvent>(_ => OnTutorialStarted());
        else
            Run(SelectNews());
    }

    protected override void OnDestroyed() => subscriptions.End();

    private void OnTutorialStarted()
    {
        if (GameStateManager.Instance?.TutorialState is null)
        {
            Log.Warning($"{LOG_TAG} Tutorial controller is null, proceed with news init");
        }
        else if (Array.Find(tutorialDependencyList, static sequence => !Lessons.Knows(sequence)) is var open and not default(TutorialSequenceID))
        {
            Log.Warning($"{LOG_TAG} Skipping News Initialization due to active tutorials. Tutorial id[{open}] is not complete.");
            return;
        }

        Run(SelectNews());
    }

    private static IEnumerator SelectNews()
    {
        yield return Wait.Seconds(InterstitialDelay);
        var news = ConfigService.Read<NewsConfig>(ConfigKey.News_Config).News;
        for (var i = 0; i < news.Count; i++)
        {
            if (!IsDue(news[i]))
                continue;
            Log.Info($"{LOG_TAG} Queue news [{i}] from [{news[i].NewsUrl}]");
            new NewsPopupController(news[i]).Bind();
            yield return Wait.EndOfFrame;
        }
    }

    private static bool IsDue(NewsItem? item)
    {
        if (item is not { Enabled: true })
            return false;
        if (string.IsNullOrEmpty(item.Id))
        {
            Log.Error($"{LOG_TAG} A news story without an id cannot be remembered, so it is left out.");
            return false;
        }

        if (Clock.UtcNow < item.StartDateUtc)
        {
            Log.Info(FormattableString.Invariant($"{LOG_TAG} News story not available until {item.StartDateUtc}"));
            return false;
        }

        if (item.ShowOnce && LocalSettingsManager.Instance?.News.NewsState.GetValueOrDefault(item.Id) > item.StartDateUtc)
        {
            Log.Info($"{LOG_TAG} Already viewed news story {item.Id}");
            return false;
        }

        return true;
    }
}
