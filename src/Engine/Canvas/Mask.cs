using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Clips everything below its element to the element's graphic, or to its rectangle if there is none.</summary>
public sealed class Mask : Component
{
    /// <summary>Whether the masking graphic itself is visible.</summary>
    public bool ShowsGraphic { get; set; } = true;

    /// <summary>Whether a point, relative to the pivot, is inside the mask.</summary>
    internal bool Contains(Vector2 point) =>
        Element.Get<Graphic>() is { IsRunning: true } graphic ? graphic.Covers(point) : Element.Rect.Contains(point);
}
