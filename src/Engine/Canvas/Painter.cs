using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Draws lines, surfaces, pictures and text. The origin is the element's lower left corner, and y points up.</summary>
public abstract class Painter
{
    /// <summary>The size of the element that is drawn.</summary>
    public Vector2 Size { get; protected set; }

    public abstract void Fill(Outline outline, Fill fill);
    public abstract void Stroke(Outline outline, float width, Fill fill);

    /// <summary>A blurred copy of the outline's surface, for shadows and glows; with a width, only of its line.</summary>
    public abstract void Glow(Outline outline, float blur, Color color, Vector2 offset = default, float width = 0);

    /// <summary>A silhouette shows only the shape, in the colour of the tint. Blurred, it is a shadow.</summary>
    public abstract void Picture(Sprite sprite, Rect place, Color tint, bool silhouette = false, float blur = 0);
    public abstract void Text(string text, TextStyle style, Vector2 baseline, Color color, float align = 0);

    /// <summary>Draws only inside the outline until the result is disposed.</summary>
    public abstract IDisposable Clip(Outline outline);

    /// <summary>Moves, rotates (in degrees, counter-clockwise) and scales everything drawn until the result is disposed.</summary>
    public abstract IDisposable Move(Vector2 offset, float angle = 0, float scale = 1);
}
