namespace Trelvane.Maps.CameraUtils;

/// <summary>How the fingers move the map's camera. Angles in degrees, places relative to the orbit's centre.</summary>
public sealed class MapCameraInputConfig : JsonConfigObject
{
    public float PanSpeed { get; set; } = 1;
    public float ZoomSpeed { get; set; } = 0.25f;

    /// <summary>A drag orbits and a pinch comes nearer; otherwise they pan and zoom.</summary>
    public bool IsMapOrbitEnabled { get; set; } = true;
    public float OrbitPinchSpeed { get; set; } = 0.2f;
    public float OrbitSpeed { get; set; } = 1;
    public Vector3 OrbitPosNear { get; set; } = new(0, 50, -50);
    public float OrbitRotNear { get; set; } = 25;
    public Vector3 OrbitPosFar { get; set; } = new(0, 100, -75);
    public float OrbitRotFar { get; set; } = 40;
}
