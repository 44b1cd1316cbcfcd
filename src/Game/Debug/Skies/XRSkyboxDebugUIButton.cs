using System.Collections;

namespace Drennic.Rendering.Util;

/// <summary>Brings one sky, or takes the skybox away.</summary>
/// <param name="skybox">Which shows it.</param>
/// <param name="asset">Its picture; null for what lies behind the skybox.</param>
/// <param name="text">Says what a click would do, or how far it has loaded.</param>
/// <param name="loadingOverlay">Shown while it is on its way.</param>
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
        // A picture comes in one piece.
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
