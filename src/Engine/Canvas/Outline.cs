using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A closed or open line that can be filled, stroked or clipped to.</summary>
/// <remarks>Disposing is optional; it helps the collector where outlines are created in every frame.</remarks>
public sealed class Outline : IDisposable
{
    private Outline(SKPath track) => Track = track;

    internal SKPath Track { get; }

    /// <summary>A radius of half the shorter side or more makes the ends fully round.</summary>
    public static Outline Rounded(Rect rect, float corner)
    {
        using var builder = new SKPathBuilder();
        corner = Math.Clamp(corner, 0, Math.Max(0, Math.Min(rect.Width, rect.Height) / 2));
        if (corner > 0)
            builder.AddRoundRect(rect.ToSkia(), corner, corner, SKPathDirection.Clockwise);
        else
            builder.AddRect(rect.ToSkia(), SKPathDirection.Clockwise);
        return new Outline(builder.Detach());
    }

    /// <summary>Flat-topped: <paramref name="side"/> reaches from the centre to the left and right corners.</summary>
    /// <param name="corner">How much of each side is given to the rounding of a corner.</param>
    public static Outline Hexagon(Vector2 center, float side, float corner = 0)
    {
        Span<Vector2> corners = stackalloc Vector2[6];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            corners[i] = center + side * new Vector2(cos, sin);
        }

        return Polygon(corners, closed: true, corner);
    }

    public static Outline Circle(Vector2 center, float radius) => Ellipse(Rect.Around(center, new Vector2(radius * 2)));

    public static Outline Ellipse(Rect rect)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(rect.ToSkia(), SKPathDirection.Clockwise);
        return new Outline(builder.Detach());
    }

    /// <summary>Part of a circle, clockwise from the top, in fractions of a turn.</summary>
    public static Outline Arc(Vector2 center, float radius, float from, float to)
    {
        using var builder = new SKPathBuilder();
        builder.AddArc(Rect.Around(center, new Vector2(radius * 2)).ToSkia(), 90 - from * 360, (from - to) * 360);
        return new Outline(builder.Detach());
    }

    /// <summary>The slice between an <see cref="Arc"/> and the centre.</summary>
    public static Outline Sector(Vector2 center, float radius, float from, float to)
    {
        if (to - from >= 1)
            return Circle(center, radius);
        using var builder = new SKPathBuilder();
        builder.MoveTo(center.X, center.Y);
        builder.ArcTo(Rect.Around(center, new Vector2(radius * 2)).ToSkia(), 90 - from * 360, (from - to) * 360, false);
        builder.Close();
        return new Outline(builder.Detach());
    }

    /// <param name="corner">How much of each side is given to the rounding of a corner.</param>
    public static Outline Lines(IEnumerable<Vector2> points, bool closed = false, float corner = 0) =>
        Polygon(points.ToArray(), closed, corner);

    /// <summary>Reads the path notation of SVG, but with y pointing up, as everywhere in the engine.</summary>
    public static Outline Path(string svg) => new(SKPath.ParseSvgPathData(svg)
        ?? throw new FormatException($"\"{svg}\" is not a path."));

    /// <summary>All of them joined into one surface.</summary>
    public static Outline Union(IEnumerable<Outline> outlines)
    {
        using var builder = new SKPath.OpBuilder();
        foreach (var outline in outlines)
            builder.Add(outline.Track, SKPathOp.Union);
        var joined = new SKPath();
        builder.Resolve(joined);
        return new Outline(joined);
    }

    public bool Contains(Vector2 point) => Track.Contains(point.X, point.Y);

    public void Dispose() => Track.Dispose();

    private static Outline Polygon(ReadOnlySpan<Vector2> points, bool closed, float corner)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < points.Length; i++)
        {
            var at = points[i];
            var before = points[(i + points.Length - 1) % points.Length] - at;
            var after = points[(i + 1) % points.Length] - at;
            var isEnd = !closed && (i == 0 || i == points.Length - 1);
            var cut = isEnd ? 0 : Math.Min(corner, Math.Min(before.Length(), after.Length()) / 2);
            if (cut > 0)
            {
                before = Vector2.Normalize(before);
                after = Vector2.Normalize(after);
            }

            var start = at + before * cut;
            if (i == 0)
                builder.MoveTo(start.X, start.Y);
            else
                builder.LineTo(start.X, start.Y);
            if (cut <= 0)
                continue;
            // A conic with this weight is an exact arc of a circle.
            var end = at + after * cut;
            builder.ConicTo(at.X, at.Y, end.X, end.Y, MathF.Sqrt((1 - Vector2.Dot(before, after)) / 2));
        }

        if (closed)
            builder.Close();
        return new Outline(builder.Detach());
    }
}
