using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Something visible on an <see cref="Element"/>. Painted once and kept until <see cref="Redraw"/>.</summary>
public abstract class Graphic : Component
{
    private readonly Print print = new();

    /// <summary>Tints the drawing, and fades it by its opacity.</summary>
    public Color Color
    {
        get;
        set
        {
            if (TintsItself && value.At(1) != field.At(1))
                Redraw();
            field = value;
        }
    } = Color.White;

    /// <summary>Multiplies the colour's opacity, so that one effect can fade what another one tints.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>Whether the pointer hits it.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>
    /// Extends a full-screen background to the edges of a window that is wider than the canvas, where there would be black
    /// bars otherwise. A picture repeats itself there.
    /// </summary>
    public bool RunsOn { get; init; }

    /// <summary>A shader that changes the drawing, or null.</summary>
    public Effect? Effect
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Whether <see cref="Paint"/> applies <see cref="Color"/> itself. Text does, because tags may set other colours.</summary>
    internal virtual bool TintsItself => false;

    /// <summary>What is cut out of it.</summary>
    internal List<Hole>? Holes { get; set; }

    /// <summary>To be called whenever <see cref="Paint"/> would draw something else.</summary>
    protected void Redraw() => print.Forget();

    /// <summary>Frees the image now, rather than when it is collected.</summary>
    protected override void OnDestroyed() => print.Forget();

    /// <summary>Draws into the element's rectangle, with the origin in its lower left corner.</summary>
    protected abstract void Paint(Painter painter);

    /// <summary>Whether it covers a point of the element, relative to the pivot.</summary>
    internal virtual bool Covers(Vector2 point) => Element.Rect.Contains(point);

    /// <summary>Its outline, if that describes its shape completely.</summary>
    internal virtual Outline? OutlineFor(Vector2 size) => null;

    /// <summary>The bounds of what it draws at this size, relative to the element's lower left corner.</summary>
    internal virtual SKRect BoundsIn(Vector2 size) => print.BoundsOf(this, size);

    /// <summary>Whether nothing shines through its rectangle.</summary>
    /// <param name="whole">The picture that it is drawn into.</param>
    internal virtual bool IsOpaqueIn(SKRect whole) => false;

    /// <summary>Whether it covers everything that was drawn before it.</summary>
    internal bool Hides(SKRect whole, in Placing placing)
    {
        if (placing.Tint.A < 1 || placing.ToPixels.M12 != 0 || !IsOpaqueIn(whole))
            return false;
        var place = new SKRect(0, 0, placing.Size.X, placing.Size.Y).MapBy(placing.ToPixels);
        place.Inflate(0.01f, 0.01f);
        return place.Contains(whole);
    }

    /// <summary>Decides how it is drawn in this frame.</summary>
    /// <returns>A higher number than before if it looks different, apart from its place.</returns>
    internal int Settle(in Placing placing, ImageStore images)
    {
        print.Settle(placing, images);
        return Math.Max(print.Edition, Effect?.Edition ?? 0);
    }

    /// <summary>Prepares <see cref="Draw"/>, which must not change anything itself.</summary>
    /// <returns>The image that has to be made first, if any.</returns>
    internal virtual PrintPlan? Prepare(in Placing placing, ImageStore images) => print.Prepare(this, images);

    /// <summary>Called by several cores at once, each for its part of the picture.</summary>
    internal virtual void Draw(in Placing placing, CanvasPen pen) => print.Draw(this, placing, pen);

    internal void PaintOn(CanvasPainter painter)
    {
        try
        {
            Paint(painter);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }
}
