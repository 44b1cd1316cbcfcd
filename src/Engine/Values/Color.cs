using System.Globalization;
using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Red, green, blue and opacity from 0 to 1, gamma-encoded and not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White { get; } = new(1, 1, 1);
    public static Color Black { get; } = new(0, 0, 0);
    public static Color Clear { get; } = new(0, 0, 0, 0);

    /// <summary>Reads "FFC933" or "FFC933CC", with or without #.</summary>
    public static Color Hex(string digits) =>
        TryHex(digits, out var color) ? color : throw new FormatException($"\"{digits}\" is not a colour of 6 or 8 digits.");

    public static bool TryHex(ReadOnlySpan<char> digits, out Color color)
    {
        digits = digits.TrimStart('#');
        color = White;
        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;
        if (digits.Length == 6)
            bits = bits << 8 | 0xFF;
        color = new Color((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    /// <summary>The format that <see cref="Hex"/> reads, always with 8 digits.</summary>
    public string ToHex()
    {
        return $"{Digits(R)}{Digits(G)}{Digits(B)}{Digits(A)}";

        static string Digits(float part) => ((byte)MathF.Round(Math.Clamp(part, 0, 1) * 255)).ToString("X2", CultureInfo.InvariantCulture);
    }

    /// <summary>The same colour with another opacity.</summary>
    public Color At(float alpha) => this with { A = alpha };

    public static Color Mix(Color from, Color to, float amount) => new(
        float.Lerp(from.R, to.R, amount), float.Lerp(from.G, to.G, amount),
        float.Lerp(from.B, to.B, amount), float.Lerp(from.A, to.A, amount));

    public static implicit operator Vector4(Color color) => new(color.R, color.G, color.B, color.A);
}
