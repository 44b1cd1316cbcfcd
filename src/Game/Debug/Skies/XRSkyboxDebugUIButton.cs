using System.Collections;

namespace Drennic.Rendering.Util;

/// <summary>Shows a sky, or hides the skybox.</summary>
/// <param name="skybox">Shows the sky.</param>
/// <param name="asset">The picture of the sky; null to hide the skybox.</param>
/// <param name="text">Shows what a click does, or the progress of loading.</param>
/// <param name="loadingOverlay">Shown while the sky is loading.</param>
public sealed class XRSkyboxDebugUIButton(XRSkybox skybox, string? asset, Label text, SceneObject loadingOverlay) : Component
{
    private const float LoadDelay = 0.125f;

    public void OnClick()
    {
        skybox.Owner.Active = asset is not null;
        if (asset is null)
            return;
        loadingOverlay.Active = true;
        Run(Load(asset));
    }

    private IEnumerator Load(string asset)
    {
        // There is no progress in between, because a picture loads in one piece.
        text.Text = "0%";
        yield return Wait.Seconds(LoadDelay);
        var loading = Assets.LoadAsync<Sprite>(asset);
        yield return Wait.Until(() => loading.IsCompleted);
        if (loading is { IsCompletedSuccessfully: true, Result: { } picture })
            skybox.SkyCubemap = new Texture(picture, scale: 2) { Repeats = true };
        else
            Log.Error("Could not spawn creature");
        text.Text = "Show";
        loadingOverlay.Active = false;
    }
}
