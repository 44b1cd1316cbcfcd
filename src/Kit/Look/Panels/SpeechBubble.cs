namespace Nimbara.UI.Look;

/// <summary>The background of a speech, with a tail that points to the speaker.</summary>
public sealed class SpeechBubble : Graphic
{
    private const float Corner = 34;
    private const float TailLength = 26;
    private const float TailWidth = 44;

    public Color Tint { get; set { field = value; Redraw(); } } = Color.White;

    /// <summary>Where the tail leaves the bubble, along its upper edge.</summary>
    public Vector2 Tail { get; init; } = Side.Top;

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        var foot = new Vector2(width * Tail.X, height - 1);
        var tail = Outline.Lines([foot - new Vector2(TailWidth / 2, 0), foot + new Vector2(TailWidth / 4, TailLength), foot + new Vector2(TailWidth / 2, 0)], closed: true);
        painter.Fill(Outline.Union([Outline.Rounded(new Rect(0, 0, width, height), Corner), tail]), Tint);
    }
}
