namespace Drennic.Rendering.Util;

/// <summary>Lists the skies that can be shown; the first one is none.</summary>
public sealed class XRSkyboxDebugUI : Component
{
    public required XRSkybox Skybox { get; init; }

    public required SkyboxCollection SkyboxCollection { get; init; }

    /// <summary>Holds the rows.</summary>
    public required Element UIElementRoot { get; init; }

    /// <summary>Shown while a sky is on its way.</summary>
    public required SceneObject LoadingOverlay { get; init; }

    protected override void OnStarted() => UIElementRoot.Children.Add(
    [
        new SkyRow(Skybox, "AR", null, LoadingOverlay),
        .. SkyboxCollection.skyboxes.Select(sky => new SkyRow(Skybox, sky.name, sky.asset, LoadingOverlay)),
    ]);
}
