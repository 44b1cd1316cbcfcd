namespace Nimbara.UI.PopUps;

/// <summary>Lets the player skip the story without being warned again. Kept with the next save of the story.</summary>
public sealed class SkipStoryWarningPopup : Component
{
    /// <summary>On if the player does not want to be warned again.</summary>
    public required Toggle Toggle { get; init; }

    /// <summary>The choice only applies if the player skips.</summary>
    public void OnCloseButtonClicked() => GameStateManager.Instance!.StoryState.showSkipWarning = true;

    protected override void OnStarted()
    {
        Toggle.SetQuietly(!GameStateManager.Instance!.StoryState.showSkipWarning);
        Toggle.Changed += ToggleChanged;
    }

    private static void ToggleChanged(bool value) => GameStateManager.Instance!.StoryState.showSkipWarning = !value;
}
