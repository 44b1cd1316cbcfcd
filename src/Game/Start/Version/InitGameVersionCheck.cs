using System.Collections;

namespace Nimbara.StateManagement;

/// <summary>Keeps a game that is too old from starting: then the prompt stays, and the step never ends.</summary>
public sealed class InitGameVersionCheck : GameInitStep
{
    public required SceneObject UpdateUIPrompt { get; init; }

    protected override IEnumerator Run()
    {
        if (ConfigService.Instance is not { } config)
        {
            Fail("The version of the game cannot be checked without the configuration service.");
            yield break;
        }

        var (app, published, lowest) = GameVersions.Read(config);
        if (published > app)
            Log.Warning($"{GameInitTag}: Client should be updated. App: {app}, Published: {published}");

        UpdateUIPrompt.Active = lowest > app;
        if (lowest > app)
        {
            Log.Warning($"{GameInitTag}: CLIENT NEEDS TO BE UPDATED App: {app}, Published: {lowest}");
            yield break;
        }

        Log.Info($"{GameInitTag}: Game Version Check Loaded");
        Status = StepStatus.COMPLETE;
    }
}
