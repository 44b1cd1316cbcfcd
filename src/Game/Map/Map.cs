namespace Trelvane.Maps;

/// <summary>
/// A map of the whole Earth around its <see cref="Center"/>, which lies where its object stands: the land slides under the
/// player. x runs to the east and z to the north.
/// </summary>
[ExecutionOrder(-100)]
public sealed class Map : Component
{
    /// <summary>The zoom at which one unit of the world is one unit of the land.</summary>
    public const float NearestZoom = 15;

    /// <summary>Raised with the new zoom when any map changes it.</summary>
    public static event Action<float>? ZoomChanged;

    public event Action? Initialized;

    public GeoCoordinate Center { get; private set; }

    public float Zoom { get; private set; } = NearestZoom;

    public bool IsInitialized { get; private set; }

    internal Spot Middle { get; private set; }

    public void Initialize(GeoCoordinate center, int zoom)
    {
        MoveTo(center, zoom);
        IsInitialized = true;
        Initialized?.Invoke();
    }

    public void MoveTo(GeoCoordinate center, float zoom)
    {
        (Center, Middle) = (center, Spot.At(center));
        if (Zoom == zoom)
            return;
        Zoom = zoom;
        Owner.LocalScale = new(MathF.Pow(2, zoom - NearestZoom));
        ZoomChanged?.Invoke(zoom);
    }

    /// <summary>On the ground, the shorter way round the Earth.</summary>
    public Vector3 ToWorld(GeoCoordinate place)
    {
        var away = Spot.At(place) - Middle;
        return Vector3.Transform(new Vector3((float)Math.IEEERemainder(away.X, Spot.World), 0, (float)away.Z), Owner.WorldMatrix);
    }

    public GeoCoordinate ToGeo(Vector3 point)
    {
        Matrix4x4.Invert(Owner.WorldMatrix, out var toMap);
        var away = Vector3.Transform(point, toMap);
        return (Middle + new Spot(away.X, away.Z)).ToGeo();
    }
}
