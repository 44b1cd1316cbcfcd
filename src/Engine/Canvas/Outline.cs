using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A closed or open line that can be filled, stroked or clipped to.</summary>
public sealed partial class Outline
{
    public static Outline Rounded(Rect rect, float corner) => throw new NotImplementedException();

    /// <summary>Flat-topped: <paramref name="side"/> reaches from the centre to the left and right corners.</summary>
    public static Outline Hexagon(Vector2 center, float side, float corner = 0) => throw new NotImplementedException();

    public static Outline Circle(Vector2 center, float radius) => throw new NotImplementedException();

    /// <summary>Part of a circle, clockwise from the top, in fractions of a turn.</summary>
    public static Outline Arc(Vector2 center, float radius, float from, float to) => throw new NotImplementedException();

    public static Outline Lines(IEnumerable<Vector2> points, bool closed = false, float corner = 0) => throw new NotImplementedException();

    /// <summary>Reads the path notation of SVG; y counts upwards here as everywhere.</summary>
    public static Outline Path(string svg) => throw new NotImplementedException();

    /// <summary>All of them joined into one surface.</summary>
    public static Outline Union(IEnumerable<Outline> outlines) => throw new NotImplementedException();
}
