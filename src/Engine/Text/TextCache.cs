namespace Nimbara.Engine;

/// <summary>
/// Keeps recently shaped texts, so that the same words are shaped only once. It has two halves: when the younger one is
/// full, it replaces the older one, and whatever was not used in the meantime is dropped.
/// </summary>
internal static class TextCache
{
    private const int Half = 1024;

    private static Dictionary<(string, TextStyle, bool), ShapedText> young = [];
    private static Dictionary<(string, TextStyle, bool), ShapedText> old = [];

    public static ShapedText Get(string source, TextStyle style, bool literal)
    {
        var key = (source, style, literal);
        if (young.TryGetValue(key, out var text))
            return text;
        if (young.Count >= Half)
            (young, old) = ([], young);
        if (!old.TryGetValue(key, out text))
            text = new ShapedText(RichTextParser.Parse(source, style, literal));
        young.Add(key, text);
        return text;
    }
}
