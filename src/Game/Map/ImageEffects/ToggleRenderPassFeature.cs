namespace Drennic.Rendering.Util;

/// <summary>Switches the effects over a camera's picture on and off.</summary>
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
