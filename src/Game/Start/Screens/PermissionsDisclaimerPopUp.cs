namespace Nimbara.UI.PopUps;

/// <summary>Says why the game needs a permission before the system asks for it.</summary>
public sealed class PermissionsDisclaimerPopUp : StartScreenPopUp
{
    public required Button ContinueButton { get; init; }

    public required Button GoToSettingsButton { get; init; }

    public required Label StatusText { get; init; }

    public string DefaultStatusString { get; init; } =
        "Nimbara is a location-based game. Please accept the permissions to allow the game to function.";

    public string StatusStringWhenPermissionsDeniedForever { get; init; } =
        "You have disabled permissions for this app. To play, you need to open the Android Settings and forget the permissions you need to disable.";

    public ActionList OnContinueButtonClicked { get; } = [];

    /// <summary>The system does not ask again: only its settings help.</summary>
    public void UpdateViewWhenPermissionsDeniedForever() => Show(StatusStringWhenPermissionsDeniedForever, asksAgain: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        ContinueButton.Clicked.Add(OnContinueButtonClicked.Invoke);
        GoToSettingsButton.Clicked.Add(OnGoToSettingsButtonClick);
    }

    protected override void OnDestroyed()
    {
        ContinueButton.Clicked.Remove(OnContinueButtonClicked.Invoke);
        GoToSettingsButton.Clicked.Remove(OnGoToSettingsButtonClick);
    }

    /// <summary>Back from the settings, the player continues, and the request is made again.</summary>
    private void OnGoToSettingsButtonClick()
    {
        MobileDeviceUtil.SendUserToAppSettings();
        Show(DefaultStatusString, asksAgain: true);
    }

    private void Show(string status, bool asksAgain)
    {
        StatusText.Text = status;
        ContinueButton.Owner.Active = asksAgain;
        GoToSettingsButton.Owner.Active = !asksAgain;
    }
}
