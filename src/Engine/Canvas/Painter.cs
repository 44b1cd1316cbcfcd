using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Draws lines, surfaces, pictures and text; y counts upwards from the lower left of the element.</summary>
public abstract class Painter
{
    /// <summary>The size of the element that is drawn.</summary>
    public Vector2 Size { get; protected set; }

    public abstract void Fill(Outline outline, Fill fill);
    public abstract void Stroke(Outline outline, float width, Fill fill);

    /// <summary>A soft copy of the outline's surface, for shadows and glows; with a width, of its line alone.</summary>
    public abstract void Glow(Outline outline, float blur, Color color, Vector2 offset = default, float width = 0);

    /// <summary>A silhouette shows the shape alone, in the colour of the tint; with a blur it serves as a shadow.</summary>
    public abstract void Picture(Sprite sprite, Rect place, Color tint, bool silhouette = false, float blur = 0);
    public abstract void Text(string text, TextStyle style, Vector2 baseline, Color color, float align = 0);

    /// <summary>Draws only inside the outline until the result is disposed.</summary>
    public abstract IDisposable Clip(Outline outline);

    /// <summary>Moves, turns (degrees, counter-clockwise) and scales what follows until the result is disposed.</summary>
    public abstract IDisposable Move(Vector2 offset, float angle = 0, float scale = 1);
}
