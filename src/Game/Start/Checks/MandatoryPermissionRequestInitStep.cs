using System.Collections;

namespace Nimbara.Util;

/// <summary>The game cannot be played without the player's location: says why, and asks until it gets it.</summary>
public sealed class MandatoryPermissionRequestInitStep : GameInitStep
{
    private readonly Subscriptions download = new();
    private bool isAsking;

    /// <summary>Keeps two start screens from covering each other.</summary>
    public bool WaitUntilContentDownloadStarts { get; init; } = true;

    public required PermissionsDisclaimerPopUp PermissionsDisclaimerPopUp { get; init; }

    protected override IEnumerator Run()
    {
        if (Device.Permissions.Has(Permissions.FineLocation))
        {
            Status = StepStatus.COMPLETE;
        }
        else if (WaitUntilContentDownloadStarts)
        {
            download.Add<ContentDownloadStartedEvent>(_ => OpenPermissionsDisclaimerPopUp());
            download.Add<ContentDownloadNotRequiredEvent>(_ => OpenPermissionsDisclaimerPopUp());
        }
        else
        {
            RequestPermissions();
        }

        yield break;
    }

    protected override void OnDestroyed() => download.End();

    private void OpenPermissionsDisclaimerPopUp()
    {
        download.End();
        PermissionsDisclaimerPopUp.OnContinueButtonClicked.Add(RequestPermissions);
        PermissionsDisclaimerPopUp.Owner.Active = true;
    }

    private void RequestPermissions()
    {
        if (isAsking)
            return;
        isAsking = true;
        Device.Permissions.Request(Permissions.FineLocation, OnAnswered);
    }

    private void OnAnswered(PermissionAnswer answer)
    {
        const string permission = Permissions.FineLocation;
        isAsking = false;
        AnalyticsService.Current.TrackPermissions(permission, answer == PermissionAnswer.Granted);
        switch (answer)
        {
            case PermissionAnswer.Granted:
                Log.Info($"{permission} PermissionCallbacks_PermissionGranted");
                PermissionsDisclaimerPopUp.Owner.Active = false;
                Status = StepStatus.COMPLETE;
                break;
            case PermissionAnswer.Denied:
                Log.Info($"{permission} PermissionCallbacks_PermissionDenied");
                break;
            case PermissionAnswer.DeniedForGood:
                Log.Info($"{permission} PermissionDeniedAndDontAskAgain");
                PermissionsDisclaimerPopUp.UpdateViewWhenPermissionsDeniedForever();
                break;
        }
    }
}
