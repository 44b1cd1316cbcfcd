namespace Nimbara.Engine;

/// <summary>One line of a set text; y counts downwards from the top of the text.</summary>
/// <param name="End">Behind the last character that is seen: the blanks at which a line was broken are not.</param>
/// <param name="Next">Where the next line begins.</param>
internal readonly record struct TextLine(int Start, int End, int Next)
{
    public float Indent { get; init; }
    public float Left { get; init; }
    public float Width { get; init; }
    public float Baseline { get; init; }
    /// <summary>How far the line reaches above and below its baseline.</summary>
    public float Above { get; init; }
    public float Below { get; init; }

    public float Bottom => Baseline + Below;

    /// <summary>A part of the line in its full height.</summary>
    public Rect Place(float left, float width) => new(left, Baseline - Above, width, Above + Below);
}
