namespace Trelvane.Util;

public static class CharExtensions
{
    private const char ZeroWidthSpace = '\u200B';

    public static bool IsWhitespace(this char value) => char.IsWhiteSpace(value);

    /// <summary>Counts the zero width space as well, which Unicode does not call white space.</summary>
    public static bool IsWhitespaceOrNonbreakingSpace(this char value) =>
        char.IsWhiteSpace(value) || value == ZeroWidthSpace;
}
