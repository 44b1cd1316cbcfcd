namespace Nimbara.UI.Look;

/// <summary>The body of a button: a face on a lip, onto which it drops when it is pressed.</summary>
public sealed class ButtonSurface : Graphic
{
    /// <summary>How much of the height the lip takes.</summary>
    public const float LipShare = 1 / 12f;

    private static readonly Shadow shadow = new(new Vector2(0, -6), 8, Palette.Shade.At(0.25f));

    public ButtonTone Tone { get; set { field = value; Redraw(); } } = ButtonTone.Yellow;

    /// <summary>How far the face has dropped, from 0 to 1.</summary>
    public float Drop { get; set { field = value; Redraw(); } }

    /// <summary>Fully round ends rather than soft corners.</summary>
    public bool Round { get; init; }

    protected override void Paint(Painter painter)
    {
        var (width, height) = (painter.Size.X, painter.Size.Y);
        var lip = height * LipShare;
        var corner = Round ? height : MathF.Min(height / 3, 34);
        var top = height - lip * Drop;
        var face = Outline.Rounded(new Rect(0, top - (height - lip), width, height - lip), corner);
        var body = Outline.Union([face, Outline.Rounded(new Rect(0, 0, width, height - lip), corner)]);

        painter.Glow(body, shadow.Blur, shadow.Color.At(shadow.Color.A * Tone.Face.A), shadow.Offset);
        painter.Fill(body, Tone.Lip);
        painter.Fill(face, Tone.Face);
        using (painter.Clip(face))
            painter.Stroke(Outline.Rounded(new Rect(1, -height, width - 2, height + top - 2.5f), corner), 5, Tone.Light);
    }
}
