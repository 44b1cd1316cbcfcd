namespace Drennic.Rendering.Util;

/// <summary>Switches what a camera's picture goes through on and off, for whoever wants it plain.</summary>
public sealed class ToggleRenderPassFeature(params ScreenPass[] features) : Component
{
    protected override void OnEnabled() => EventManager.SubscribeEventListener<CoreToggleRenderPassFeatureEvent>(OnToggle);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<CoreToggleRenderPassFeatureEvent>(OnToggle);

    private void OnToggle(CoreToggleRenderPassFeatureEvent e)
    {
        foreach (var feature in features)
            feature.IsActive = e.IsActive;
    }
}
