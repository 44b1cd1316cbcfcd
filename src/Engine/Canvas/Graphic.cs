using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Something that an <see cref="Element"/> shows. Drawn once and kept until <see cref="Redraw"/>.</summary>
public abstract class Graphic : Component
{
    private readonly Print print = new();

    /// <summary>Tints the drawing; its opacity counts, too.</summary>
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

    /// <summary>A fade on top of the colour's opacity, so that an effect can fade what another one tints.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>Whether the pointer hits it.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>
    /// For what fills the whole canvas: in a window that is wider than that, it is drawn as wide as the window, so that
    /// the game does not stand between black bars.
    /// </summary>
    public bool RunsOn { get; init; }

    /// <summary>A shader of its own, or null.</summary>
    public Effect? Effect
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Whether <see cref="Paint"/> puts <see cref="Color"/> in itself, as text does: tags have colours of their own.</summary>
    internal virtual bool TintsItself => false;

    /// <summary>What is cut out of it.</summary>
    internal List<Hole>? Holes { get; set; }

    /// <summary>Says that <see cref="Paint"/> would draw something else now.</summary>
    protected void Redraw() => print.Forget();

    /// <summary>Frees at once what would else wait for the collector.</summary>
    protected override void OnDestroyed() => print.Forget();

    /// <summary>Draws into the element's rectangle, which counts from its lower left corner here.</summary>
    protected abstract void Paint(Painter painter);

    /// <summary>Whether there is something of it at a point of the element, counted from the pivot.</summary>
    internal virtual bool Covers(Vector2 point) => Element.Rect.Contains(point);

    /// <summary>The line that bounds it, when that is all that there is to its form.</summary>
    internal virtual Outline? OutlineFor(Vector2 size) => null;

    /// <summary>Where it draws when its element has this size, from the element's lower left corner.</summary>
    internal virtual SKRect BoundsIn(Vector2 size) => print.BoundsOf(this, size);

    /// <summary>Whether nothing shines through its rectangle when it is drawn in a picture whose canvases lie here.</summary>
    internal virtual bool IsOpaqueIn(SKRect whole) => false;

    /// <summary>Whether nothing that is drawn before it can be seen any more.</summary>
    internal bool Hides(SKRect whole, in Placing placing)
    {
        if (placing.Tint.A < 1 || placing.ToPixels.M12 != 0 || !IsOpaqueIn(whole))
            return false;
        var place = new SKRect(0, 0, placing.Size.X, placing.Size.Y).MapBy(placing.ToPixels);
        place.Inflate(0.01f, 0.01f);
        return place.Contains(whole);
    }

    /// <summary>Takes note of where it is seen in this frame.</summary>
    /// <returns>A higher number than before when it looks different, wherever it stands.</returns>
    internal int Settle(in Placing placing, ImageStore images)
    {
        print.Settle(placing, images);
        return Math.Max(print.Edition, Effect?.Edition ?? 0);
    }

    /// <summary>Gets ready what <see cref="Draw"/> needs, for there nothing may change any more.</summary>
    /// <returns>The image that is still to be made, if any.</returns>
    internal virtual PrintPlan? Prepare(in Placing placing, ImageStore images) => print.Prepare(this, images);

    /// <summary>Called by several cores at once, each with a pen for another part of the picture.</summary>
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
