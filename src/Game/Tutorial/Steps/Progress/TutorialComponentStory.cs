namespace Nimbara.Tutorial;

/// <summary>Shows the intro film, if there is one, and lets the story begin.</summary>
public sealed class TutorialComponentStory : TutorialComponent
{
    /// <summary>Called when the film is over, or when there is none.</summary>
    public void StartStory()
    {
        Complete();
        EventManager.TriggerEvent(new CoreStartStoryEvent());
    }

    protected override void BeginTutorialStep()
    {
        var url = GameParameters.Current.ShowIntroPopup ? ConfigService.Read<string>(ConfigKey.IntroVideoUrl) : "";
        if (!string.IsNullOrEmpty(url))
        {
            EventManager.TriggerEvent(new CoreShowIntroVideoEvent(url, StartStory));
            return;
        }

        if (GameParameters.Current.ShowIntroPopup)
            Log.Info("Intro video url is not available.");
        StartStory();
    }
}
