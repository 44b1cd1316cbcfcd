using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Shows what is below its element only inside the element's graphic, or rectangle when it has none.</summary>
public sealed class Mask : Component
{
    /// <summary>Whether the graphic that masks is seen itself.</summary>
    public bool ShowsGraphic { get; set; } = true;

    /// <summary>Whether a point, counted from the pivot, lies where something can be seen.</summary>
    internal bool Contains(Vector2 point) =>
        Element.Get<Graphic>() is { IsRunning: true } graphic ? graphic.Covers(point) : Element.Rect.Contains(point);
}
