using System.Globalization;

namespace Nimbara.Engine;

public static class LetterExtensions
{
    /// <summary>The beginning of a text. Never cuts through a letter that consists of several characters.</summary>
    public static string Cut(this string text, int longest)
    {
        if (text.Length <= longest)
            return text;
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= longest)
            end = next;
        return text[..end];
    }
}
