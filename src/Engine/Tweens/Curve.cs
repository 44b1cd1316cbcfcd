namespace Nimbara.Engine;

/// <summary>A curve through keys, which are sorted by time. It is constant before the first and after the last one.</summary>
public sealed class Curve(params IReadOnlyList<CurveKey> keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float Duration => keys.Count > 0 ? keys[^1].Time : 0;

    /// <summary>A smooth curve through points: it starts at full speed, changes direction only at points, and comes to rest at the last one.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var before = i > 0 ? Slope(points[i - 1], points[i]) : 0;
            var after = i + 1 < points.Length ? Slope(points[i], points[i + 1]) : 0;
            // With the harmonic mean the curve never overshoots a point.
            var tangent = i == 0 ? after : before * after > 0 ? 2 * before * after / (before + after) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value, tangent, tangent);
        }

        return new Curve(keys);
    }

    public float At(float time)
    {
        if (keys.Count == 0)
            return 0;
        var next = 0;
        while (next < keys.Count && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Value;
        if (next == keys.Count)
            return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        if (float.IsInfinity(from.OutTangent) || float.IsInfinity(to.InTangent))
            return from.Value;
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var rest = 1 - t;
        return rest * rest * ((1 + 2 * t) * from.Value + t * span * from.OutTangent)
            + t * t * ((1 + 2 * rest) * to.Value - rest * span * to.InTangent);
    }

    private static float Slope((float Time, float Value) from, (float Time, float Value) to) => (to.Value - from.Value) / (to.Time - from.Time);
}
