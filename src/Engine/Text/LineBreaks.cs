namespace Nimbara.Engine;

/// <summary>Where lines may be broken.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！ー）」』】〕》〉ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]}%…";
    private const string NeverLast = "（「『【〔《〈([{";

    /// <summary>Whether the character at <paramref name="index"/> may begin a line.</summary>
    public static bool IsAllowed(string text, int index)
    {
        var (before, next) = (text[index - 1], text[index]);
        if (next is ' ' or '\n')
            return false;
        if (before is ' ' or '\u200B' or '\u2014')
            return true;
        if (before is '-' or '\u2013')
            return char.IsLetter(next) && index > 1 && char.IsLetterOrDigit(text[index - 2]);
        return (IsIdeograph(before) || IsIdeograph(next)) && !NeverFirst.Contains(next) && !NeverLast.Contains(before)
            && before != '\u00A0' && next != '\u00A0';
    }

    /// <summary>Chinese and Japanese have no spaces between words.</summary>
    private static bool IsIdeograph(char character) => character
        is >= '\u2E80' and <= '\u9FFF'
        or >= '\uF900' and <= '\uFAFF'
        or >= '\uFF00' and <= '\uFFEF';
}
