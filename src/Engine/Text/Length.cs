using System.Globalization;

namespace Nimbara.Engine;

/// <summary>A length in a tag: in units ("20"), relative to the text size ("1.5em"), or to something else ("80%").</summary>
internal readonly record struct Length(float Value, LengthUnit Unit)
{
    public float Of(float textSize, float whole) => Unit switch
    {
        LengthUnit.TextSize => Value * textSize,
        LengthUnit.Part => Value * whole,
        _ => Value,
    };

    public static bool TryRead(ReadOnlySpan<char> text, out Length length)
    {
        var unit = text is [.., 'e', 'm'] ? LengthUnit.TextSize : text is [.., '%'] ? LengthUnit.Part : LengthUnit.Canvas;
        var digits = text[..^(unit == LengthUnit.TextSize ? 2 : unit == LengthUnit.Part ? 1 : 0)];
        var isRead = float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value);
        length = new Length(unit == LengthUnit.Part ? value / 100 : value, unit);
        return isRead;
    }
}

internal enum LengthUnit
{
    Canvas,
    TextSize,
    Part,
}
