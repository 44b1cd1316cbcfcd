using System.Text;

namespace Trelvane.Core.MDText;

/// <summary>A line of the source on its way to rich text. A backslash makes a mark after it an ordinary character.</summary>
internal sealed class MarkdownLine(string source)
{
    public const char ESCAPE_CHAR = '\\';

    public StringBuilder Builder { get; } = new(source);

    /// <summary>Does not reach the reader; later processors leave it alone.</summary>
    public bool DeleteLineAfterProcessing { get; set; }

    /// <returns>The first place at or after <paramref name="startIdx"/> where it counts as a mark, or -1.</returns>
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
            // What follows moves here and stays, even if it is a backslash itself.
            if (Builder[i] == ESCAPE_CHAR)
                Builder.Remove(i, 1);
        }
    }
}
