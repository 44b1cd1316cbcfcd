using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A plain surface: panels, cards, bars, rings.</summary>
public sealed class Shape : Graphic
{
    private Outline? outline;
    private Vector2 outlined;

    public ShapeForm Form { get; set { field = value; Reshape(); } }

    /// <summary>Radius of the corners; half the height or more makes the ends fully round.</summary>
    public float Corner { get; set { field = value; Reshape(); } }

    public Fill? Fill { get; set { field = value; Redraw(); } } = Color.White;

    /// <summary>Drawn inside the edge.</summary>
    public Border Border { get; set { field = value; Redraw(); } }

    public Shadow Shadow { get; set { field = value; Redraw(); } }

    protected override void Paint(Painter painter)
    {
        var outline = OutlineFor(painter.Size);
        using var middle = Border.Width > 0 ? MakeOutline(painter.Size, Border.Width / 2) : null;
        if (Shadow.Color.A > 0)
            painter.Glow(outline, Shadow.Blur, Shadow.Color, Shadow.Offset);
        // Ends under the middle of an opaque border, or its colour would show around the border's edge.
        if (Fill is not null)
            painter.Fill(Border.Color.A == 1 && middle is not null ? middle : outline, Fill);
        if (middle is not null)
            painter.Stroke(middle, Border.Width, Border.Color);
    }

    internal override Outline OutlineFor(Vector2 size)
    {
        if (outline is not null && outlined == size)
            return outline;
        outline?.Dispose();
        outlined = size;
        return outline = MakeOutline(size, 0);
    }

    internal override bool IsOpaqueIn(SKRect whole) => Form is ShapeForm.Rounded && Corner <= 0 && Effect is null && Fill is { IsOpaque: true };

    internal override bool Covers(Vector2 point)
    {
        var rect = Element.Rect;
        return rect.Contains(point)
            && (Form is ShapeForm.Rounded || OutlineFor(rect.Size).Contains(point - new Vector2(rect.Left, rect.Bottom)));
    }

    private void Reshape()
    {
        outline?.Dispose();
        outline = null;
        Redraw();
    }

    private Outline MakeOutline(Vector2 size, float inset)
    {
        var rect = new Rect(0, 0, size.X, size.Y);
        return Form switch
        {
            // The corners of a hexagon are farther out than its sides, so they move in by more.
            ShapeForm.Hexagon => Outline.Hexagon(rect.Center, rect.Width / 2 - inset * 1.1547f, Corner),
            ShapeForm.Ellipse => Outline.Ellipse(rect.Inset(inset)),
            _ => Outline.Rounded(rect.Inset(inset), Corner - inset),
        };
    }
}
