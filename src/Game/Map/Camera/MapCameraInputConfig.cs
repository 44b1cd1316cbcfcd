namespace Trelvane.Maps.CameraUtils;

/// <summary>How fingers move the map's camera. Angles are in degrees, positions relative to the centre of the orbit.</summary>
public sealed class MapCameraInputConfig : JsonConfigObject
{
    public float PanSpeed { get; set; } = 1;
    public float ZoomSpeed { get; set; } = 0.25f;

    /// <summary>Whether dragging turns the camera around the player and pinching brings it closer. Otherwise they pan and zoom the map.</summary>
    public bool IsMapOrbitEnabled { get; set; } = true;
    public float OrbitPinchSpeed { get; set; } = 0.2f;
    public float OrbitSpeed { get; set; } = 1;
    public Vector3 OrbitPosNear { get; set; } = new(0, 50, -50);
    public float OrbitRotNear { get; set; } = 25;
    public Vector3 OrbitPosFar { get; set; } = new(0, 100, -75);
    public float OrbitRotFar { get; set; } = 40;
}
