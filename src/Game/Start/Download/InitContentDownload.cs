using System.Collections;
using System.Globalization;

namespace Nimbara.AssetManagement;

/// <summary>
/// Lets the player download what does not come with the game, and reports content that could not be loaded.
/// The game starts also when something is missing: placeholders stand in, and the next start offers it again.
/// </summary>
public sealed class InitContentDownload : GameInitStep
{
    private readonly Dictionary<string, FailedContentOperation> failedContentOperations = [];

    public required DownloadContentPopUp DownloadModal { get; init; }

    public List<string> LabelsToDownload { get; init; } = [];

    /// <summary>Downloads everything anew at each start.</summary>
    public bool ClearContentOnLoad { get; init; }

    protected override void OnDestroyed()
    {
        Assets.Failed -= HandleContentExceptions;
        DownloadModal.Content.Failed -= Record;
    }

    protected override IEnumerator Run()
    {
        var content = DownloadModal.Content;
        Assets.Failed += HandleContentExceptions;
        content.Failed += Record;
        DownloadModal.ContentLabels.Clear();
        DownloadModal.ContentLabels.AddRange(LabelsToDownload);
        yield return null;

        if (ClearContentOnLoad)
            RemoteContent.Clear();
        yield return content.Refresh();
        var size = content.GetDownloadSize(LabelsToDownload);
        var megabytes = size / DownloadContentPopUp.Megabyte;
        if (size <= 0)
        {
            Log.Info($"{GameInitTag}: No content download required.");
            EventManager.TriggerEvent(new ContentDownloadNotRequiredEvent());
        }
        else
        {
            AnalyticsService.Current.TrackAssetBundleStart(megabytes);
            DownloadModal.Owner.Active = true;
            DownloadModal.SetStatus(string.Create(CultureInfo.InvariantCulture,
                $"Nimbara needs to download <color=#5DA5C9>{megabytes:N2}mb</color>\nof additional content."));
            yield return Wait.Until(() => DownloadModal.IsFinished);
            DownloadModal.Owner.Active = false;
            if (DownloadModal.HasAllContent)
            {
                AnalyticsService.Current.TrackAssetBundleComplete(megabytes);
                Log.Info($"{GameInitTag}: Content downloaded.");
            }
            else
            {
                Log.Warning($"{GameInitTag}: Some content could not be downloaded.");
            }
        }

        yield return PublishContentExceptionEvents();
        Status = StepStatus.COMPLETE;
    }

    /// <summary>Hears of everything authored that is unknown or broken, on any thread.</summary>
    private void HandleContentExceptions(string key, Exception? reason)
    {
        if (reason is null)
            Record(new FailedContentOperation(key, "", null));
        else
            Log.Exception(reason, key);
    }

    /// <summary>Reports each name once.</summary>
    private void Record(FailedContentOperation operation)
    {
        lock (failedContentOperations)
        {
            if (!failedContentOperations.TryAdd(operation.Name, operation))
                return;
        }

        var from = operation.Url is "" ? "" : $" from [{operation.Url}]";
        Log.Error($"{GameInitTag}: Unable to load asset [{operation.Name}]{from}\n{operation.Message}");
    }

    private IEnumerator PublishContentExceptionEvents()
    {
        if (failedContentOperations.Count == 0)
            yield break;
        yield return Wait.Until(() => AnalyticsService.Instance is not null);
        FailedContentOperation[] failed;
        lock (failedContentOperations)
        {
            failed = [.. failedContentOperations.Values];
            failedContentOperations.Clear();
        }

        foreach (var operation in failed)
            AnalyticsService.Instance!.TrackContentLoadError(operation);
    }
}
