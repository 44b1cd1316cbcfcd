using System.Collections;

namespace Nimbara.UI.PopUps;

/// <summary>Asks the player to download content, and shows how far it is.</summary>
public sealed class DownloadContentPopUp : StartScreenPopUp
{
    public const int Megabyte = 1024 * 1024;

    private const float Step = 0.1f;

    /// <summary>Long enough to read that something is missing.</summary>
    private const float FailureTime = 3;

    public required RemoteContent Content { get; init; }

    public required Label DownloadDescription { get; init; }

    public required ProgressionBarView ProgressionBar { get; init; }

    /// <summary>The button that begins the download.</summary>
    public required SceneObject OkButton { get; init; }

    public ActionList OnDownloadButtonClicked { get; } = [];

    public List<string> ContentLabels { get; } = [];

    public bool IsFinished { get; private set; }

    /// <summary>Whether nothing was missing in the end.</summary>
    public bool HasAllContent { get; private set; }

    public void SetStatus(string status) => DownloadDescription.Text = status;

    public void BeginDownload()
    {
        IsFinished = false;
        SetStatus("Downloading Assets\nPlease Wait...");
        ProgressionBar.Enable();
        OkButton.Active = false;
        Run(StartDownload());
    }

    protected override void OnEnabled()
    {
        IsFinished = false;
        ProgressionBar.Disable();
    }

    private IEnumerator StartDownload()
    {
        var received = 0L;
        var size = (int)(Content.GetDownloadSize(ContentLabels) / Megabyte);
        ProgressionBar.SetUp(0, size);
        var download = Content.Download(ContentLabels, bytes => received += bytes);
        EventManager.TriggerEvent(new ContentDownloadStartedEvent());
        OnDownloadButtonClicked.Invoke();
        do
        {
            yield return Wait.Seconds(Step);
            ProgressionBar.SetProgresion((int)(received / Megabyte));
        }
        while (!download.IsCompleted);

        HasAllContent = download.Result;
        if (HasAllContent)
            ProgressionBar.SetProgresion(size);
        else
            SetStatus("Some content is missing.\nThe game will start without it.");
        yield return Wait.Seconds(HasAllContent ? Step : FailureTime);
        IsFinished = true;
    }
}
