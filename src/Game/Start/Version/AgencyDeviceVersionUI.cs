namespace Nimbara.UI;

/// <summary>The line at the foot of the screen, as the agency prints it on its devices.</summary>
public sealed class AgencyDeviceVersionUI : Component
{
    public string PrefixText { get; init; } = "// AGENCY DEVICE V.";

    public string PostfixText { get; init; } = " //";

    /// <summary>Shows who plays.</summary>
    public Label? PlayerId { get; init; }

    public Label? VersionText { get; init; }

    protected override void OnStarted()
    {
        if (PlayerId is not null)
            PlayerId.Text = AuthService.Instance?.User?.UserId ?? "";
        if (VersionText is not null && BuildMetadata.Instance is { } build)
            VersionText.Text = $"{PrefixText}{build.BuildVersion}.{build.BuildVersionCode} - #{build.GitHashShort}{PostfixText}";
    }
}
