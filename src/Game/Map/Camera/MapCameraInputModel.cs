namespace Trelvane.Maps.CameraUtils;

/// <summary>How the map's camera moves under the fingers.</summary>
public sealed class MapCameraInputModel : Model
{
    public MapCameraInputConfig InputConfig { get; set; } = new();

    /// <summary>From near (0) to far (1): how much of the far pitch the camera has.</summary>
    public Curve OrbitRotCurve { get; init; } = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static MapCameraInputModel Load() => Definitions.Read<MapCameraInputModel>("map/camera");
}
