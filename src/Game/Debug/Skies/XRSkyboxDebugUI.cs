namespace Drennic.Rendering.Util;

/// <summary>Lists the skies. The first row shows none.</summary>
public sealed class XRSkyboxDebugUI : Component
{
    public required XRSkybox Skybox { get; init; }

    public required SkyboxCollection SkyboxCollection { get; init; }

    /// <summary>Holds the rows.</summary>
    public required Element UIElementRoot { get; init; }

    /// <summary>Shown while a sky is loading.</summary>
    public required SceneObject LoadingOverlay { get; init; }

    protected override void OnStarted() => UIElementRoot.Children.Add(
    [
        new SkyRow(Skybox, "AR", null, LoadingOverlay),
        .. SkyboxCollection.skyboxes.Select(sky => new SkyRow(Skybox, sky.name, sky.asset, LoadingOverlay)),
    ]);
}
