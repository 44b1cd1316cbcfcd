namespace Nimbara.AR;

/// <summary>Shows the quality of the phone's tracking by signal cells, and by distortions of the picture.</summary>
public sealed class ARTrackingStateVisualsView(ARStateManager arStateManager, ScreenPass overlay, SignalCells trackingCells) : View
{
    private readonly ARTrackingStateVisualsController controller = new();

    public ARTrackingStateVisualsModel NoTrackingVisualState { get; init; } = new() { StaticNoiseStrength = 0.22f, DistortionNoiseStrength = 0.2f, ChromaticAbStrength = 1, ChromaticAbDistortionStrength = 2 };

    public ARTrackingStateVisualsModel LimitedTrackingVisualState { get; init; } = new() { StaticNoiseStrength = 0.1f, DistortionNoiseStrength = 0.08f, ChromaticAbDistortionStrength = 1 };

    public ARTrackingStateVisualsModel GoodTrackingVisualState { get; init; } = new() { ScrollBarDistortionStrength = 0 };

    public int LimitedTrackingCellCount { get; init; } = 3;

    public int PoorTrackingCellCount { get; init; } = 1;

    public Material RenderPassMaterial => overlay.Material!;

    /// <summary>For trying it out. Reset when the quality of the tracking changes.</summary>
    public float DistortionNoise
    {
        set
        {
            RenderPassMaterial.Set("_ScreenDistortionNoiseStrength", value);
            overlay.IsActive = true;
        }
    }

    public void SetTrackingStateVisuals(ARTrackingStateVisualsModel data)
    {
        RenderPassMaterial.Set("_ScreenDistortion", data.ScrollBarDistortionStrength);
        RenderPassMaterial.Set("_StaticNoiseStrength", data.StaticNoiseStrength);
        RenderPassMaterial.Set("_ScreenDistortionNoiseStrength", data.DistortionNoiseStrength);
        RenderPassMaterial.Set("_ChromaticAberationStrength", data.ChromaticAbStrength);
        RenderPassMaterial.Set("_ChromaticAberationDistStrength", data.ChromaticAbDistortionStrength);
        // A clear picture costs nothing.
        overlay.IsActive = data is not { ScrollBarDistortionStrength: 0, StaticNoiseStrength: 0, DistortionNoiseStrength: 0, ChromaticAbStrength: 0, ChromaticAbDistortionStrength: 0 };
        trackingCells.Full = arStateManager.TrackingState switch
        {
            ArTracking.None => PoorTrackingCellCount,
            ArTracking.Limited => LimitedTrackingCellCount,
            _ => SignalCells.Count,
        };
        trackingCells.IsPoor = arStateManager.TrackingState is ArTracking.None;
    }

    protected override void OnStarted()
    {
        controller.Initialize(NoTrackingVisualState);
        controller.BindView(this);
        controller.AddTrackingStateModel(ArTracking.None, NoTrackingVisualState);
        controller.AddTrackingStateModel(ArTracking.Limited, LimitedTrackingVisualState);
        controller.AddTrackingStateModel(ArTracking.Tracking, GoodTrackingVisualState);
    }

    protected override void OnUpdate() => controller.Follow(arStateManager.TrackingState);
}
