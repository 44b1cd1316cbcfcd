namespace Nimbara.Engine;

/// <summary>Something that an <see cref="Element"/> shows. Drawn once and kept until <see cref="Redraw"/>.</summary>
public abstract class Graphic : Component
{
    /// <summary>Tints the drawing; its opacity counts, too.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>A fade on top of the colour's opacity, so that an effect can fade what another one tints.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>Whether the pointer hits it.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>A shader of its own, or null.</summary>
    public Effect? Effect { get; set; }

    /// <summary>Whether <see cref="Paint"/> puts <see cref="Color"/> in itself, as text does: tags have colours of their own.</summary>
    internal virtual bool TintsItself => false;

    /// <summary>Says that <see cref="Paint"/> would draw something else now.</summary>
    protected void Redraw() { }

    /// <summary>Draws into the element's rectangle, which counts from its lower left corner here.</summary>
    protected abstract void Paint(Painter painter);

    internal void Draw(Painter painter) => Paint(painter);
}
