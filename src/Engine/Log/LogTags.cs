using System.Globalization;
using System.Text.RegularExpressions;

namespace Nimbara.Engine;

/// <summary>The colour tags of log texts.</summary>
internal static partial class LogTags
{
    public static string Strip(string text) => Tag.Replace(text, "");

    public static string ToTerminal(string text) => Tag.Replace(text, static tag =>
        TryColor(tag.Groups["color"].ValueSpan, out var color)
            ? string.Create(CultureInfo.InvariantCulture, $"\e[38;2;{color.R * 255:0};{color.G * 255:0};{color.B * 255:0}m")
            : "\e[39m");

    [GeneratedRegex("<color=(?<color>[^<>]*)>|</color>")]
    private static partial Regex Tag { get; }

    private static bool TryColor(ReadOnlySpan<char> text, out Color color)
    {
        if (Color.TryHex(text, out color))
            return true;
        var known = System.Drawing.Color.FromName(text.ToString());
        color = new Color(known.R / 255f, known.G / 255f, known.B / 255f);
        return known.IsKnownColor;
    }
}
