namespace Drennic.Util;

/// <summary>Enlarges its object in the camera view, where things appear in their real size.</summary>
public sealed class MapARModeTransformScaler : Component
{
    public float MapToARScale { get; init; } = 12;

    public float CurrentScale
    {
        get;
        set
        {
            field = value;
            Owner.LocalScale = new(value);
        }
    } = 1;

    protected override void OnEnabled() => EventManager.SubscribeEventListener<RequestRenderModeChangeEvent>(OnChange);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<RequestRenderModeChangeEvent>(OnChange);

    private void OnChange(RequestRenderModeChangeEvent e) => CurrentScale = e.RequestedMode == RenderMode.AR ? MapToARScale : 1;
}
