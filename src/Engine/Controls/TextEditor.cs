using System.Globalization;

namespace Nimbara.Engine;

/// <summary>A text with a caret and a selection, and the operations of the keyboard.</summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>The maximum length; 0 for no limit.</summary>
    public int Limit { get; set; }

    public int Caret { get; private set; }

    /// <summary>The other end of the selection.</summary>
    public int Anchor { get; private set; }

    public int Start => Math.Min(Caret, Anchor);

    public int End => Math.Max(Caret, Anchor);

    public string Selected => Text[Start..End];

    /// <summary>Replaces the text and puts the caret at its end.</summary>
    public void Set(string text)
    {
        Text = text.Cut(Limit > 0 ? Limit : text.Length);
        Caret = Anchor = Text.Length;
    }

    /// <summary>Moves the caret; the selection follows or ends.</summary>
    public void MoveTo(int index, bool selects)
    {
        Caret = Math.Clamp(index, 0, Text.Length);
        if (!selects)
            Anchor = Caret;
    }

    public void SelectAll() => (Anchor, Caret) = (0, Text.Length);

    public void SelectWordAt(int index)
    {
        var (start, end) = (index, index);
        while (start > 0 && IsWord(start - 1))
            start--;
        while (end < Text.Length && IsWord(end))
            end++;
        (Anchor, Caret) = (start, end);
    }

    /// <summary>Replaces the selection, as far as the limit allows.</summary>
    public void Insert(string text)
    {
        var room = Limit > 0 ? Limit - (Text.Length - (End - Start)) : int.MaxValue;
        text = text.Cut(room);
        var at = Start;
        Text = Text[..at] + text + Text[End..];
        Caret = Anchor = at + text.Length;
    }

    /// <summary>Deletes the selection, or from the caret to another place.</summary>
    public void Delete(int to)
    {
        if (Start == End)
            Anchor = to;
        Insert("");
    }

    public int Left(bool byWord)
    {
        if (!byWord)
            return Caret == 0 ? 0 : LetterStarts().Last(start => start < Caret);
        var at = Caret;
        while (at > 0 && !IsWord(at - 1))
            at--;
        while (at > 0 && IsWord(at - 1))
            at--;
        return at;
    }

    public int Right(bool byWord)
    {
        if (!byWord)
            return Caret == Text.Length ? Caret : Caret + StringInfo.GetNextTextElementLength(Text, Caret);
        var at = Caret;
        while (at < Text.Length && !IsWord(at))
            at++;
        while (at < Text.Length && IsWord(at))
            at++;
        return at;
    }

    private int[] LetterStarts() => StringInfo.ParseCombiningCharacters(Text);

    private bool IsWord(int index) => char.IsLetterOrDigit(Text[index]) || char.IsSurrogate(Text[index]) || Text[index] == '_';
}
