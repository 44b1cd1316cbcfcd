namespace Trelvane.Util;

public static class CharExtensions
{
    private const char ZeroWidthSpace = '\u200B';

    public static bool IsWhitespace(this char value) => char.IsWhiteSpace(value);

    /// <summary>Includes the zero-width space, which Unicode does not count as white space.</summary>
    public static bool IsWhitespaceOrNonbreakingSpace(this char value) =>
        char.IsWhiteSpace(value) || value == ZeroWidthSpace;
}
