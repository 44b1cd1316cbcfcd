using System.Text;

namespace Trelvane.Core.MDText;

/// <summary>A line of the source that is being converted to rich text. A backslash escapes the mark after it.</summary>
internal sealed class MarkdownLine(string source)
{
    public const char ESCAPE_CHAR = '\\';

    public StringBuilder Builder { get; } = new(source);

    /// <summary>Marks a line that is not shown. Later processors skip it.</summary>
    public bool DeleteLineAfterProcessing { get; set; }

    /// <returns>The first index from <paramref name="startIdx"/> on where it is not escaped, or -1.</returns>
    public int UnescapedIndexOf(string toFind, int startIdx = 0)
    {
        var index = Builder.IndexOf(toFind, startIdx);
        while (index >= 0 && PrecedingEscapeChars(index) % 2 == 1)
            index = Builder.IndexOf(toFind, index + toFind.Length);
        return index;
    }

    public string Finish()
    {
        Unescape();
        return Builder.ToString();
    }

    private int PrecedingEscapeChars(int idx)
    {
        var count = 0;
        while (count < idx && Builder[idx - count - 1] == ESCAPE_CHAR)
            count++;
        return count;
    }

    private void Unescape()
    {
        for (var i = 0; i < Builder.Length; i++)
        {
            // The escaped character moves here and is skipped, even if it is a backslash itself.
            if (Builder[i] == ESCAPE_CHAR)
                Builder.Remove(i, 1);
        }
    }
}
