namespace Trelvane.Maps.PlayableLocations;

/// <summary>A candidate for a point of interest on the map. Only developers can see it.</summary>
public sealed class PlayableLocationNode(Map map, PlayableLocation location, Color colour) : Component
{
    private readonly Renderer marker = new(Mesh.Ball(1.2f, 6), new Material(colour)) { Enabled = false };

    public PlayableLocation PlayableLocation => location;

    /// <summary>From the middle of the map, in units.</summary>
    public float RelativeDistance { get; private set; } = float.MaxValue;

    /// <summary>Counter-clockwise from the east, in degrees.</summary>
    public float RelativeAngle { get; private set; } = float.MaxValue;

    public bool IsNodeVisible { get => marker.Enabled; set => marker.Enabled = value; }

    public void CalcualteRelativePos()
    {
        Follow();
        var place = Owner.Position;
        RelativeDistance = Vector3.Distance(place, map.Owner.Position);
        var angle = MathF.Acos(Math.Clamp(place.X / Math.Max(place.Length(), 1e-6f), -1, 1)) * 180 / MathF.PI;
        RelativeAngle = place.Z >= 0 ? angle : 360 - angle;
    }

    protected override void OnCreated() => Owner.Add(marker);

    protected override void OnLateUpdate() => Follow();

    private void Follow() => Owner.Position = map.ToWorld(new GeoCoordinate(location.lat, location.lng));
}
