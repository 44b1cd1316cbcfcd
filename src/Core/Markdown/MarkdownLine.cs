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

    /// <summary>Replaces parts of the line, in order. All at once, because every insertion makes a builder slower.</summary>
    public void Replace(IReadOnlyList<Replacement> parts)
    {
        if (parts.Count == 0)
            return;
        var before = Builder.ToString();
        Builder.Clear();
        var at = 0;
        foreach (var part in parts)
        {
            Builder.Append(before, at, part.Start - at).Append(part.Text);
            at = part.End;
        }

        Builder.Append(before, at, before.Length - at);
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
        var escapes = new List<Replacement>();
        for (var i = Builder.IndexOf(ESCAPE_CHAR); i >= 0; i = Builder.IndexOf(ESCAPE_CHAR, i + 2))
            escapes.Add(new(i, i + 1, ""));
        Replace(escapes);
    }
}

/// <summary>What takes the place of the characters from <paramref name="Start"/> up to, but not including, <paramref name="End"/>.</summary>
internal readonly record struct Replacement(int Start, int End, string Text);
