namespace Nimbara.Engine;

/// <summary>
/// Texts that were shaped lately, so that the same words are shaped once, wherever they are shown.
/// What was not asked for while the younger half filled up is forgotten.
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
