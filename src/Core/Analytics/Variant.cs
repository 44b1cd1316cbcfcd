using System.Globalization;

namespace Trelvane.Core.Analytics;

/// <summary>A value of one of the few types that every analytics back end supports.</summary>
public readonly record struct Variant
{
    public enum Kind
    {
        None,
        String,
        Long,
        Double,
        Boolean,
    }

    public Variant(string value) => (ValueType, StringValue) = (Kind.String, value);

    public Variant(long value) => (ValueType, LongValue) = (Kind.Long, value);

    public Variant(double value) => (ValueType, DoubleValue) = (Kind.Double, value);

    public Variant(bool value) => (ValueType, BooleanValue) = (Kind.Boolean, value);

    public Kind ValueType { get; }

    public string StringValue { get => field ?? ""; }

    public long LongValue { get; }

    public double DoubleValue { get; }

    public bool BooleanValue { get; }

    public static Variant Create<T>(T value) => value switch
    {
        Variant { ValueType: not Kind.None } variant => variant,
        string text => new(text),
        long number => new(number),
        int number => new((long)number),
        double number => new(number),
        float number => new((double)number),
        bool flag => new(flag),
        DateTime time => new(time.ToString(CultureInfo.InvariantCulture)),
        decimal number => new((double)number),
        _ => throw new ArgumentException($"Variant: Unhandled data type: {typeof(T)}"),
    };

    /// <summary>Null becomes an empty value.</summary>
    public static implicit operator Variant(string? value) => value is null ? default : new(value);

    public static implicit operator Variant(int value) => new((long)value);

    public static implicit operator Variant(float value) => new((double)value);

    public static implicit operator Variant(double value) => new(value);

    public static implicit operator Variant(bool value) => new(value);

    /// <summary>For back ends that only support text. True and false become 1 and 0.</summary>
    public string ToPlainText() => ValueType switch
    {
        Kind.String => StringValue,
        Kind.Boolean => BooleanValue ? "1" : "0",
        _ => ToString(),
    };

    public override string ToString() => ValueType switch
    {
        Kind.String => $"\"{StringValue}\"",
        Kind.Long => LongValue.ToString(CultureInfo.InvariantCulture),
        Kind.Double => DoubleValue.ToString(CultureInfo.InvariantCulture),
        Kind.Boolean => BooleanValue.ToString(),
        _ => throw new ArgumentException($"Variant: Unhandled data type: {ValueType}"),
    };
}
