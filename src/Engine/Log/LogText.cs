using System.Globalization;
using System.Runtime.CompilerServices;

namespace Nimbara.Engine;

/// <summary>Formats interpolated log texts independently of the player's culture.</summary>
[InterpolatedStringHandler]
public ref struct LogText(int literalLength, int formattedCount)
{
    private DefaultInterpolatedStringHandler text = new(literalLength, formattedCount, CultureInfo.InvariantCulture);

    public void AppendLiteral(string value) => text.AppendLiteral(value);

    public void AppendFormatted<T>(T value, string? format = null) => text.AppendFormatted(value, format);

    internal string Finish() => text.ToStringAndClear();
}
