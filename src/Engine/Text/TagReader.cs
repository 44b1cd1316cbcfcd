namespace Nimbara.Engine;

/// <summary>Reads single tags, such as &lt;color=#FFC933&gt;, &lt;link="shop"&gt; or &lt;/b&gt;.</summary>
internal static class TagReader
{
    private static readonly Dictionary<string, TagKind> Kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        ["br"] = TagKind.Break,
        ["b"] = TagKind.Bold,
        ["i"] = TagKind.Italic,
        ["u"] = TagKind.Underline,
        ["color"] = TagKind.Color,
        ["size"] = TagKind.Size,
        ["uppercase"] = TagKind.Uppercase,
        ["smallcaps"] = TagKind.Smallcaps,
        ["lowercase"] = TagKind.Lowercase,
        ["link"] = TagKind.Link,
        ["voffset"] = TagKind.Rise,
        ["line-height"] = TagKind.LineHeight,
        ["width"] = TagKind.Width,
        ["align"] = TagKind.Align,
        ["indent"] = TagKind.Indent,
    };

    private static readonly Dictionary<string, Color> Colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Color.Black,
        ["white"] = Color.White,
        ["grey"] = Color.Hex("808080"),
        ["gray"] = Color.Hex("808080"),
        ["red"] = Color.Hex("FF0000"),
        ["orange"] = Color.Hex("FF8000"),
        ["yellow"] = Color.Hex("FFEB04"),
        ["green"] = Color.Hex("00FF00"),
        ["cyan"] = Color.Hex("00FFFF"),
        ["blue"] = Color.Hex("0000FF"),
        ["purple"] = Color.Hex("A020F0"),
        ["magenta"] = Color.Hex("FF00FF"),
    };

    /// <summary>Reads the tag at <paramref name="start"/>, if there is one.</summary>
    public static bool TryRead(string source, int start, out Tag tag)
    {
        tag = default;
        var rest = source.AsSpan(start + 1);
        var closes = rest is ['/', ..];
        if (closes)
            rest = rest[1..];

        var nameLength = rest.IndexOfAny('=', '>');
        if (nameLength <= 0 || !Kinds.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(rest[..nameLength], out var kind))
            return false;
        rest = rest[nameLength..];

        var value = rest[..0];
        if (rest[0] == '=')
        {
            // A quoted value may contain the '>' that would otherwise end the tag.
            var isQuoted = rest is ['=', '"', ..];
            rest = rest[(isQuoted ? 2 : 1)..];
            var length = isQuoted ? rest.IndexOf("\">") : rest.IndexOf('>');
            if (length < 0)
                return false;
            value = rest[..length];
            rest = rest[(isQuoted ? length + 1 : length)..];
        }

        tag = new Tag(kind, start, source.Length - rest.Length + 1, closes);
        return closes || kind == TagKind.Break ? value.IsEmpty : TryGiveValue(value, ref tag);
    }

    private static bool TryGiveValue(ReadOnlySpan<char> value, ref Tag tag)
    {
        switch (tag.Kind)
        {
            case TagKind.Color:
                if (!Color.TryHex(value, out var color)
                    && !Colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out color))
                    return false;
                tag = tag with { Color = color };
                return true;

            case TagKind.Size or TagKind.Rise or TagKind.LineHeight or TagKind.Width or TagKind.Indent:
                if (!Length.TryRead(value, out var length) || (length.Value < 0 && tag.Kind != TagKind.Rise))
                    return false;
                tag = tag with { Length = length };
                return true;

            case TagKind.Align:
                if (value is not ("left" or "center" or "right"))
                    return false;
                tag = tag with { Align = value switch { "left" => 0, "right" => 1, _ => 0.5f } };
                return true;

            case TagKind.Link:
                tag = tag with { Id = value.ToString() };
                return !value.IsEmpty;

            default:
                return value.IsEmpty;
        }
    }
}
