namespace Nimbara.UI.PopUps;

/// <summary>Shows the house rules. It stands in the scene, out of sight until somebody wants to read them.</summary>
public sealed class PrivacyAndToSPopup : Component
{
    private const string Failure = "The archive is not answering. Try again in a while.";

    private int lastRequest;

    public required MarkdownAdapter MarkdownAdapter { get; init; }

    public required PopupDisplay PopupDisplay { get; init; }

    public required SceneObject LoadingElipsis { get; init; }

    public required UIPanelBlurView BlurEffect { get; init; }

    /// <summary>Fetches a text; null, with an error in the log, when it does not come.</summary>
    public static async Task<string?> FetchContent(string url)
    {
        var answer = await Web.Get(url);
        if (answer is { Outcome: WebOutcome.Success, Status: >= 200 and < 300 })
            return answer.Text;
        Log.Error($"Fetching content from {url} failed, reason: {answer.Error}");
        return null;
    }

    /// <param name="popupType">0 for the privacy policy, 1 for the terms of service.</param>
    public async void ShowContent(int popupType)
    {
        var request = ++lastRequest;
        Render("", isLoading: true);
        (ConfigKey Address, string Title)? known = popupType switch
        {
            0 => (ConfigKey.PrivacyPolicyUrl, "Privacy Policy"),
            1 => (ConfigKey.TermsOfServiceUrl, "Terms of Service"),
            _ => null,
        };
        if (known is not { } document || ConfigService.Read<string>(document.Address) is not { Length: > 0 } address)
            return;

        PopupDisplay.Owner.Active = true;
        BlurEffect.GenerateBlurImage();
        PopupDisplay.Display(new PopupShowEvent(title: document.Title, playAnimationOnClose: true));
        var text = await FetchContent(address);
        // The player may have turned to the other text meanwhile.
        if (this.Exists() && request == lastRequest)
            Render(text ?? Failure, isLoading: false);
    }

    private void Render(string source, bool isLoading)
    {
        LoadingElipsis.Active = isLoading;
        MarkdownAdapter.Source = source;
        MarkdownAdapter.RenderText();
    }
}
