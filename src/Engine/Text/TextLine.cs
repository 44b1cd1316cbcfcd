namespace Nimbara.Engine;

/// <summary>One line of a <see cref="TextBlock"/>. y points down from the top of the text.</summary>
/// <param name="End">After the last visible character: spaces at a line break are not part of the line.</param>
/// <param name="Next">Where the next line begins.</param>
internal readonly record struct TextLine(int Start, int End, int Next)
{
    public float Indent { get; init; }
    public float Left { get; init; }
    public float Width { get; init; }
    public float Baseline { get; init; }
    /// <summary>How far the line extends above and below its baseline.</summary>
    public float Above { get; init; }
    public float Below { get; init; }

    public float Bottom => Baseline + Below;

    /// <summary>A part of the line at its full height.</summary>
    public Rect Place(float left, float width) => new(left, Baseline - Above, width, Above + Below);
}
