namespace Trelvane.Core.Rendering.Util;

/// <summary>A knob on a field, which follows the finger.</summary>
public sealed class Pad(Element knob) : Component, IPress, IDrag
{
    /// <summary>From 0 to 1, counted from the lower left.</summary>
    public Vector2 Place
    {
        get;
        set
        {
            field = Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            // Where it cannot move it stays in the middle.
            knob.At = IsLine ? field with { Y = 0.5f } : field;
            knob.Pivot = Side.Center;
        }
    }

    /// <summary>Counts from left to right alone.</summary>
    public bool IsLine { get; init; }

    public event Action? Moved;

    void IPress.OnPress(PointerEvent pointer)
    {
        pointer.DragsAtOnce = true;
        Follow(pointer);
    }

    void IDrag.OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer)
    {
        var (field, rect) = ((Element)Owner, ((Element)Owner).Rect);
        Place = (Canvas.ToLocal(field, pointer.Position) - new Vector2(rect.Left, rect.Bottom)) / rect.Size;
        Moved?.Invoke();
    }
}
