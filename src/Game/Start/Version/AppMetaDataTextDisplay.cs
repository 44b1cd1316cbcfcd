namespace Nimbara.UI;

/// <summary>Shows something about this build of the game, for testers.</summary>
public sealed class AppMetaDataTextDisplay : Component
{
    public enum MetaDataOption
    {
        VERSION = 0,
        GIT_HASH = 1,
        BUILD_DATE = 2,
        ALL = 3,
    }

    public MetaDataOption MetaType { get; init; }

    /// <summary>The caption before the value.</summary>
    public string Prefix { get; init; } = "";

    /// <summary>Null for the label on the same object.</summary>
    public Label? Text { get; init; }

    protected override void OnStarted()
    {
        if ((Text ?? Owner.Get<Label>()) is { } label && BuildMetadata.Instance is { } build)
            label.Text = Describe(build);
    }

    private string Describe(BuildMetadata build)
    {
        var version = $"{build.BuildVersion}.{build.BuildVersionCode}";
        var commit = $"{build.GitBranch} - {build.GitHashShort}";
        return MetaType switch
        {
            MetaDataOption.VERSION => $"{Prefix}: <b>{version}</b>",
            MetaDataOption.GIT_HASH => $"{build.BuildSource.ToUpperInvariant()}: <b>{commit}</b>",
            MetaDataOption.BUILD_DATE => $"{Prefix}: <b>{build.BuildDate}</b>",
            _ => $"Version {version}\n{commit}\n{build.BuildSource} - {build.BuildDate}",
        };
    }
}
