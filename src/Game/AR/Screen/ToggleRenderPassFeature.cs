namespace Drennic.Rendering.Util;

/// <summary>Switches the effects over a camera's picture on and off.</summary>
public sealed class ToggleRenderPassFeature(params ScreenPass[] features) : Component
{
    private bool isOff;

    protected override void OnEnabled()
    {
        isOff = false;
        EventManager.SubscribeEventListener<CoreToggleRenderPassFeatureEvent>(OnToggle);
    }

    /// <summary>Whoever runs an effect may have switched it on again.</summary>
    protected override void OnLateUpdate()
    {
        if (isOff)
            Switch(false);
    }

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<CoreToggleRenderPassFeatureEvent>(OnToggle);

    private void OnToggle(CoreToggleRenderPassFeatureEvent e)
    {
        isOff = !e.IsActive;
        Switch(e.IsActive);
    }

    private void Switch(bool isOn)
    {
        foreach (var feature in features)
            feature.IsActive = isOn;
    }
}
