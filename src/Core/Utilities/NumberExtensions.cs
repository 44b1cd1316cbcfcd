namespace Trelvane.Util;

public static class NumberExtensions
{
    private const float SmallestNormalFloat = 1.1754944e-38f;
    private const double SmallestNormalDouble = 2.2250738585072014e-308;

    /// <summary>Whether the relative difference is less than <paramref name="epsilon"/>. Only zero nearly equals zero.</summary>
    public static bool NearlyEquals(this float a, float b, float epsilon) =>
        NearlyEquals(a, b, epsilon, SmallestNormalFloat, float.MaxValue);

    /// <inheritdoc cref="NearlyEquals(float, float, float)"/>
    public static bool NearlyEquals(this double a, double b, double epsilon) =>
        NearlyEquals(a, b, epsilon, SmallestNormalDouble, double.MaxValue);

    private static bool NearlyEquals<T>(T a, T b, T epsilon, T smallestNormal, T largest) where T : IFloatingPoint<T>
    {
        if (a == b)
            return true;
        var difference = T.Abs(a - b);
        var size = T.Abs(a) + T.Abs(b);
        return a == T.Zero || b == T.Zero || size < smallestNormal
            ? difference < epsilon * smallestNormal
            : difference / T.Min(size, largest) < epsilon;
    }
}
