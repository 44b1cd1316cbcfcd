using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Something that an <see cref="Element"/> shows. Drawn once and kept until <see cref="Redraw"/>.</summary>
public abstract class Graphic : Component
{
    private SKPicture? strokes;
    private Vector2 paintedSize;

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

    /// <summary>A shader of its own, or null.</summary>
    public Effect? Effect { get; set; }

    /// <summary>Whether <see cref="Paint"/> puts <see cref="Color"/> in itself, as text does: tags have colours of their own.</summary>
    internal virtual bool TintsItself => false;

    /// <summary>Says that <see cref="Paint"/> would draw something else now.</summary>
    protected void Redraw()
    {
        strokes?.Dispose();
        strokes = null;
    }

    /// <summary>Draws into the element's rectangle, which counts from its lower left corner here.</summary>
    protected abstract void Paint(Painter painter);

    /// <summary>What was painted, in the element's rectangle.</summary>
    internal SKPicture Strokes(Vector2 size, CanvasPainter painter)
    {
        if (strokes is not null && paintedSize == size)
            return strokes;
        Redraw();
        paintedSize = size;
        using var recorder = new SKPictureRecorder();
        // With a tree of the strokes' places Skia finds the true bounds, which may lie outside of the element.
        painter.Begin(recorder.BeginRecording(new SKRect(-Far, -Far, Far, Far), useRTree: true), size);
        try
        {
            Paint(painter);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }

        painter.End();
        return strokes = recorder.EndRecording();
    }

    private const float Far = 1e5f;
}
