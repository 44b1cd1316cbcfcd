using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The top of a 2D tree, 1080 units wide and at least 2340 high: a longer window shows more of it,
/// a wider one leaves room at its sides, see <see cref="Graphic.RunsOn"/>. Canvases lie above each other by <see cref="Order"/>.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Canvases with this tag block taps and drags on the world behind them.</summary>
    public const string ScreenTag = "UICanvas";

    public static Vector2 Reference { get; } = new(1080, 2340);

    /// <summary>Higher ones lie above.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (IsRunning)
                Tree.Sort();
        }
    }

    private static CanvasTree Tree => Runtime.Current.Canvases;

    /// <summary>Pixels of the screen to a unit of the canvas.</summary>
    public static float Scale => Tree.Frame.Scale;

    /// <summary>The part that no notch or rounded corner covers, in units of the canvas.</summary>
    public static Rect SafeArea => new(0, 0, Tree.Frame.Size.X, Tree.Frame.Size.Y);

    /// <summary>The window in pixels.</summary>
    public static Vector2 ScreenSize => Tree.Frame.Window;

    /// <summary>From the screen (pixels from the lower left) to the place of an element, counted from its pivot.</summary>
    public static Vector2 ToLocal(Element element, Vector2 screenPoint) =>
        element.TryLocate(Tree.Frame.FromScreen(screenPoint), out var point) ? point : default;

    /// <summary>From the screen to a place in the 2D world, as <see cref="SceneObject.Position"/> counts it.</summary>
    public static Vector3 ToWorld(Vector2 screenPoint) => new(Tree.Frame.FromScreen(screenPoint), 0);

    public static Vector2 ToScreen(Element element, Vector2 localPoint) =>
        Vector2.Transform(localPoint, element.ToCanvas * Tree.Frame.ToScreen);

    /// <summary>The bounds of an element on the screen, in pixels, even if it is rotated.</summary>
    public static Rect PlaceOnScreen(Element element)
    {
        var place = element.Rect.ToSkia().MapBy(element.ToCanvas * Tree.Frame.ToScreen);
        return new Rect(place.Left, place.Top, place.Width, place.Height);
    }

    /// <summary>Everything below a point of the screen that takes touches, topmost first.</summary>
    public static IReadOnlyList<Element> HitAll(Vector2 screenPoint) => Tree.HitAll(screenPoint);

    /// <summary>Takes its size at once, so that everything below already knows it when it is created.</summary>
    protected override void OnCreated() => FitToWindow();

    protected override void OnEnabled() => Tree.Add(this);

    protected override void OnDisabled() => Tree.Remove(this);

    internal void FitToWindow()
    {
        var size = Tree.Frame.Size;
        Element.Arrange(0, 0, size.X);
        Element.Arrange(1, 0, size.Y);
    }
}
