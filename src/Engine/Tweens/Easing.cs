namespace Nimbara.Engine;

/// <summary>The curves behind <see cref="Ease"/>, from 0 at the beginning to 1 at the end.</summary>
public static class Easing
{
    /// <summary>How far the "back" curves overshoot by default.</summary>
    public const float Overshoot = 1.70158f;

    private const float ElasticPeriod = 0.3f;

    /// <param name="t">The elapsed part of the duration, from 0 to 1.</param>
    /// <param name="overshoot">Only used by the "back" curves.</param>
    public static float At(this Ease ease, float t, float overshoot = Overshoot)
    {
        if (ease is Ease.Linear)
            return t;
        if (ease is Ease.Spring)
            return Spring(t);

        // All other curves come in groups of three: in, out, and in-out.
        var shape = ease - ((int)ease - 1) % 3;
        return (ease - shape) switch
        {
            0 => In(shape, t, overshoot),
            1 => 1 - In(shape, 1 - t, overshoot),
            _ when t < 0.5f => In(shape, 2 * t, overshoot * 1.525f) / 2,
            _ => 1 - In(shape, 2 - 2 * t, overshoot * 1.525f) / 2,
        };
    }

    /// <summary>How steeply a curve rises at a time: 1 for one that rises evenly.</summary>
    public static float SlopeAt(this Ease ease, float t)
    {
        const float step = 0.001f;
        var (before, after) = (Math.Max(0, t - step), Math.Min(1, t + step));
        return (ease.At(after) - ease.At(before)) / (after - before);
    }

    private static float In(Ease shape, float t, float overshoot) => shape switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => Expo(t),
        Ease.InCirc => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t)),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.InElastic => t is 0 or 1 ? t : -Expo(t) * MathF.Sin((t - 1 - ElasticPeriod / 4) * MathF.Tau / ElasticPeriod),
        _ => 1 - OutBounce(1 - t),
    };

    private static float Expo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    private static float OutBounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t - 1.5f / 2.75f) * (t - 1.5f / 2.75f) + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t - 2.25f / 2.75f) * (t - 2.25f / 2.75f) + 0.9375f,
        _ => 7.5625f * (t - 2.625f / 2.75f) * (t - 2.625f / 2.75f) + 0.984375f,
    };

    private static float Spring(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return (MathF.Sin(t * MathF.PI * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));
    }
}
