namespace Nimbara.UI.PopUps;

/// <summary>What has changed in the game.</summary>
public sealed class ReleaseNotesPopup : Component
{
    private const string Failure = "Rohan has not finished drawing it. Try again in a while.";

    public required MarkdownAdapter MarkdownAdapter { get; init; }

    public required SceneObject LoadingElipsis { get; init; }

    protected override void OnStarted() => _ = UpdateReleaseNotes();

    public async Task UpdateReleaseNotes()
    {
        var notes = await PrivacyAndToSPopup.FetchContent(ConfigService.Read<string>(ConfigKey.ReleaseNotesUrl));
        if (!this.Exists())
            return;
        LoadingElipsis.Active = false;
        MarkdownAdapter.Source = notes ?? Failure;
        MarkdownAdapter.RenderText();
    }
}
