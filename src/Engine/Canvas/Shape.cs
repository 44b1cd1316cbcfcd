using System.Numerics;

namespace Nimbara.Engine;

public enum ShapeForm
{
    Rounded,
    /// <summary>Flat-topped, as wide as the rectangle.</summary>
    Hexagon,
    Ellipse,
}

public readonly record struct Shadow(Vector2 Offset, float Blur, Color Color);

public readonly record struct Border(float Width, Color Color);

/// <summary>A plain surface: panels, cards, bars, rings.</summary>
public sealed class Shape : Graphic
{
    public ShapeForm Form { get; set { field = value; Redraw(); } }

    /// <summary>Radius of the corners; half the height or more makes the ends fully round.</summary>
    public float Corner { get; set { field = value; Redraw(); } }

    public Fill? Fill { get; set { field = value; Redraw(); } } = Color.White;

    /// <summary>Drawn inside the edge.</summary>
    public Border Border { get; set { field = value; Redraw(); } }

    public Shadow Shadow { get; set { field = value; Redraw(); } }

    protected override void Paint(Painter painter)
    {
        var rect = new Rect(0, 0, painter.Size.X, painter.Size.Y);
        var outline = Outline(rect, 0);
        if (Shadow.Color.A > 0)
            painter.Glow(outline, Shadow.Blur, Shadow.Color, Shadow.Offset);
        if (Fill is not null)
            painter.Fill(outline, Fill);
        if (Border.Width > 0)
            painter.Stroke(Outline(rect, Border.Width / 2), Border.Width, Border.Color);
    }

    private Outline Outline(Rect rect, float inset) => Form switch
    {
        // The sides of a hexagon come nearer by the inset when its corners come nearer by a little more.
        ShapeForm.Hexagon => Engine.Outline.Hexagon(rect.Center, rect.Width / 2 - inset * 1.1547f, Corner),
        ShapeForm.Ellipse => Engine.Outline.Ellipse(rect.Inset(inset)),
        _ => Engine.Outline.Rounded(rect.Inset(inset), Corner - inset),
    };
}
