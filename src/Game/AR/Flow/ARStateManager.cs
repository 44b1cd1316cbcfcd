namespace Trelvane.Core.AR;

/// <summary>The state of the camera's tracking. Can hide the interface for tests.</summary>
[ExecutionOrder(int.MinValue + 10)]
public sealed class ARStateManager : Component
{
    private const string ArServices = "com.google.ar.core";

    private readonly List<Canvas> visibleUIs = [];
    private bool isUIVisible = true;
    private (Graphic Image, Color Color)? debugToggle;
    private ArSession? arSession;

    /// <summary>The parent of the shapes that only developers see.</summary>
    public SceneObject? DebugShapeContainer { get; init; }

    /// <summary>The canvas that stays when the others are hidden.</summary>
    public string DebugUIName { get; init; } = "";

    /// <summary>The toggle on that canvas that hides the others.</summary>
    public string DebugUIToggleName { get; init; } = "";

    public bool IsFullyInitialised => arSession.Exists();

    public bool IsArSupportedOnDevice { get; private set; }

    public bool IsARSessionRunning => arSession is { IsRunning: true };

    public ArTracking TrackingState { get; private set; }

    public ArTrackingLoss NotTrackingReason { get; private set; }

    public bool IsDebugShapesEnabled
    {
        get;
        set
        {
            field = value;
            if (DebugShapeContainer.Exists())
                DebugShapeContainer.Active = value;
        }
    }

    public static bool IsARSupported()
    {
        if (Device.HasPackage(ArServices))
            return true;
        Log.Error("Error getting AR Package info");
        return false;
    }

    /// <summary>Hides every canvas except the developers' own, or shows them again.</summary>
    public void ToggleUIVisibility()
    {
        if (isUIVisible)
            FindVisibleUIs();
        isUIVisible = !isUIVisible;
        foreach (var canvas in visibleUIs)
            canvas.Enabled = isUIVisible;
        if (debugToggle is { } toggle)
            toggle.Image.Color = isUIVisible ? toggle.Color : Color.Clear;
    }

    protected override void OnCreated() => IsArSupportedOnDevice = IsARSupported();

    protected override void OnStarted()
    {
        arSession = Scenes.Get<ArSession>();
        if (arSession is null)
            Log.Error("<color=cyan>[Trelvane.AR]</color>: ARStateManager can't find a valid ARSession");
    }

    protected override void OnUpdate()
    {
        if (arSession.Exists())
            (TrackingState, NotTrackingReason) = (arSession.State, arSession.Loss);
    }

    private void FindVisibleUIs()
    {
        visibleUIs.Clear();
        foreach (var canvas in Scenes.GetAll<Canvas>())
        {
            if (canvas.Owner.Name != DebugUIName && canvas.Enabled)
                visibleUIs.Add(canvas);
            else if (canvas.Owner.Find(DebugUIToggleName)?.Get<Graphic>() is { } image)
                debugToggle = (image, image.Color);
        }
    }
}
