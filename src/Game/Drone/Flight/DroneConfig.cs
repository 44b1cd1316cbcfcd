namespace Nimbara.Drone;

/// <summary>The price of a visit by drone, by the creature's distance.</summary>
public sealed class DroneConfig : JsonConfigObject
{
    public int MinimumRemoteCost { get; set; } = 5;
    public int MaximumRemoteCost { get; set; } = 10;
    public float MinimumRemoteDistance { get; set; } = 2;
    public float MaximumRemoteDistance { get; set; } = 20;
}
