using System.Numerics;

namespace Nimbara.Engine;

/// <summary>How the canvas lies in a window or picture.</summary>
/// <param name="Window">Of the whole window, in pixels.</param>
/// <param name="Size">Of the canvas, in its own units.</param>
/// <param name="Pixels">The part of the window that it takes; y counts downwards.</param>
internal readonly record struct CanvasFrame(Vector2 Window, Vector2 Size, Rect Pixels)
{
    /// <summary>Pixels to a unit.</summary>
    public float Scale => Pixels.Width / Size.X;

    /// <summary>The whole window; backgrounds may extend into it beside the canvas.</summary>
    public Rect Whole => new(0, 0, Window.X, Window.Y);

    /// <summary>From units, y up, to pixels, y down.</summary>
    public Matrix3x2 ToPixels => new(Scale, 0, 0, -Scale, Pixels.Left, Pixels.Top);

    /// <summary>From units to pixels of the screen, which count from the lower left.</summary>
    public Matrix3x2 ToScreen => new(Scale, 0, 0, Scale, Pixels.Left, Window.Y - Pixels.Top);

    /// <summary>From pixels of the screen to units.</summary>
    public Vector2 FromScreen(Vector2 point) => new Vector2(point.X - Pixels.Left, point.Y - Window.Y + Pixels.Top) / Scale;

    /// <summary>
    /// As wide as the window; a taller window gives the canvas more height.
    /// A window that is too low for that leaves room at both sides.
    /// </summary>
    public static CanvasFrame In(Vector2 window)
    {
        window = Vector2.Max(window, Vector2.One);
        var least = Canvas.Reference;
        var scale = Math.Min(window.X / least.X, window.Y / least.Y);
        return new CanvasFrame(window, new Vector2(least.X, Math.Max(least.Y, window.Y / scale)), default).FitInto(window);
    }

    /// <summary>The same canvas in the middle of another picture.</summary>
    public CanvasFrame FitInto(Vector2 window)
    {
        var scale = Math.Min(window.X / Size.X, window.Y / Size.Y);
        // Whole pixels, so that straight edges of the canvas are sharp.
        var left = MathF.Round((window.X - Size.X * scale) / 2);
        var top = MathF.Round((window.Y - Size.Y * scale) / 2);
        return this with { Window = window, Pixels = new Rect(left, top, Size.X * scale, Size.Y * scale) };
    }
}
