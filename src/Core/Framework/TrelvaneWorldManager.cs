namespace Trelvane.Core;

/// <summary>Switches between the map and the camera view.</summary>
public sealed class TrelvaneWorldManager : Component
{
    public static RenderMode CurrentRenderMode { get; private set; }

    public RenderMode InitRenderMode { get; init; }

    public SceneObject? MapView { get; init; }

    /// <summary>Whether the drone flies over what the map shows.</summary>
    public bool DroneSeesMap { get; init; }

    public SceneObject? ARView { get; init; }

    protected override void OnCreated() => SetViewMode(InitRenderMode);

    public void ToggleOnARMode() => SetViewMode(RenderMode.AR);

    public void ToggleOnMapMode() => SetViewMode(RenderMode.MAP);

    public void SetViewMode(RenderMode renderMode)
    {
        CurrentRenderMode = renderMode;
        if (MapView.Exists())
            MapView.Active = renderMode == RenderMode.MAP || (renderMode == RenderMode.DRONE && DroneSeesMap);
        if (ARView.Exists())
            ARView.Active = renderMode == RenderMode.AR;
        EventManager.TriggerEvent(new RequestRenderModeChangeEvent(renderMode, RenderModeChangeSource.BUTTON));
    }
}
