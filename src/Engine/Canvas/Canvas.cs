using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The top of a 2D tree: 1080 units wide or 2340 high, whichever fills the window without cutting anything.
/// Canvases lie above each other by <see cref="Order"/>.
/// </summary>
public sealed class Canvas : Component
{
    public static Vector2 Reference { get; } = new(1080, 2340);

    /// <summary>Higher ones lie above.</summary>
    public int Order { get; set; }

    /// <summary>Pixels of the screen to a unit of the canvas.</summary>
    public static float Scale => throw new NotImplementedException();

    /// <summary>The part that no notch or rounded corner covers, in units of the canvas.</summary>
    public static Rect SafeArea => throw new NotImplementedException();

    /// <summary>The window in pixels.</summary>
    public static Vector2 ScreenSize => throw new NotImplementedException();

    /// <summary>From the screen (pixels from the lower left) to the place of an element.</summary>
    public static Vector2 ToLocal(Element element, Vector2 screenPoint) => throw new NotImplementedException();

    public static Vector2 ToScreen(Element element, Vector2 localPoint) => throw new NotImplementedException();

    /// <summary>Everything below a point of the screen that takes touches, topmost first.</summary>
    public static IReadOnlyList<Element> HitAll(Vector2 screenPoint) => throw new NotImplementedException();
}
