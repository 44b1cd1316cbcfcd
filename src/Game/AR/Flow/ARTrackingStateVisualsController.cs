namespace Nimbara.AR;

public sealed class ARTrackingStateVisualsController : Controller<ARTrackingStateVisualsModel, ARTrackingStateVisualsView>
{
    private readonly Dictionary<ArTracking, ARTrackingStateVisualsModel> trackingStateModels = [];
    private ArTracking currentTrackingState = ArTracking.None;

    public void AddTrackingStateModel(ArTracking trackingState, ARTrackingStateVisualsModel model)
    {
        if (!trackingStateModels.TryAdd(trackingState, model))
            Log.Error("You're trying to add a tracking state which is already covered");
    }

    public void Follow(ArTracking trackingState)
    {
        if (trackingState == currentTrackingState)
            return;
        currentTrackingState = trackingState;
        if (trackingStateModels.TryGetValue(trackingState, out var model))
            View.SetTrackingStateVisuals(model);
    }
}
