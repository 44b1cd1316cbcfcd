namespace Trelvane.Cam;

/// <summary>Forbids the player to orbit and zoom the map, or allows it again.</summary>
public sealed class LockOrbitZoomFeatureEvent(bool lockZoomFeature) : CatalogueEvent
{
    public bool LockZoomFeature { get; } = lockZoomFeature;
}
