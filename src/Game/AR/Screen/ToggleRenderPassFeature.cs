namespace Drennic.Rendering;

/// <summary>Switches passes over a camera's picture for a photo or a film.</summary>
public sealed class ToggleRenderPassFeature(params ScreenPass[] features) : Component
{
    private readonly Subscriptions subscriptions = new();

    protected override void OnEnabled() => subscriptions.Add<CoreToggleRenderPassFeatureEvent>(e =>
    {
        foreach (var feature in features)
            feature.IsActive = e.IsActive;
    });

    protected override void OnDisabled() => subscriptions.End();
}
