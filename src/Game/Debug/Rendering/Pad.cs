namespace Trelvane.Core.Rendering.Util;

/// <summary>A knob that follows the finger on a field.</summary>
public sealed class Pad(Element knob) : Component, IPress, IDrag
{
    /// <summary>The position of the knob, from 0 to 1, from the lower left.</summary>
    public Vector2 Place
    {
        get;
        set
        {
            field = Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            // On a line it stays in the middle.
            knob.At = IsLine ? field with { Y = 0.5f } : field;
            knob.Pivot = Side.Center;
        }
    }

    /// <summary>Whether it only moves from left to right.</summary>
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
