using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;

namespace Trelvane.Util;

/// <summary>Reads tables with two columns. Quotes are not supported.</summary>
public static class CsvUtils
{
    public static readonly char[] CSV_SEPERATORS = [',', ';'];

    /// <summary>Stops at the first line that does not have exactly two columns.</summary>
    /// <exception cref="ArgumentException">A key occurs twice, or a field has the wrong type.</exception>
    public static Dictionary<T, U> ParseCsvToDictionary<T, U>(string csv, bool hasHeader) where T : notnull
    {
        var rows = new Dictionary<T, U>();
        var reader = new StringReader(csv);
        if (hasHeader)
            reader.ReadLine();
        while (reader.ReadLine() is { } line)
        {
            if (line.Split(CSV_SEPERATORS, StringSplitOptions.RemoveEmptyEntries) is not [var first, var second])
            {
                Log.Warning("csv has wrong number of columns");
                break;
            }

            if (TryParse<T>(first, out var key) && TryParse<U>(second, out var value))
                rows.Add(key, value);
        }

        return rows;
    }

    /// <returns>Whether <typeparamref name="T"/> is supported. Invalid input throws.</returns>
    public static bool TryParse<T>(string input, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        var converter = TypeDescriptor.GetConverter(typeof(T));
        if (!converter.CanConvertFrom(typeof(string)))
            return false;
        value = (T)converter.ConvertFromInvariantString(input)!;
        return true;
    }
}
