using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// An object of the 2D tree. Its rectangle hangs on its parent's: x to the right, y up, in units of the canvas.
/// </summary>
public class Element(string name = "") : SceneObject(name)
{
    /// <summary>The part of the parent, in fractions, to which the lower left and upper right corners hold.</summary>
    public Vector2 AnchorMin { get; set { field = value; Place(); } } = Side.Center;

    public Vector2 AnchorMax { get; set { field = value; Place(); } } = Side.Center;

    /// <summary>The own point, in fractions, that is placed, turned and scaled about.</summary>
    public Vector2 Pivot { get; set { field = value; Place(); } } = Side.Center;

    /// <summary>The size, or what is added to the part of the parent that the anchors span.</summary>
    public Vector2 Size { get; set { field = value; Place(); } }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Offset { get; set { field = value; Place(); } }

    /// <summary>Puts a point of this element on the same point of the parent: sets both anchors and the pivot.</summary>
    public Vector2 At
    {
        set => AnchorMin = AnchorMax = Pivot = value;
    }

    /// <summary>Fills the parent but for these distances.</summary>
    public Edges Margin
    {
        set
        {
            AnchorMin = Vector2.Zero;
            AnchorMax = Vector2.One;
            Size = new Vector2(-value.Left - value.Right, -value.Top - value.Bottom);
            Offset = new Vector2(value.Left + Size.X * Pivot.X, value.Bottom + Size.Y * Pivot.Y);
        }
    }

    /// <summary>Left where it is by a row, column or grid of the parent.</summary>
    public bool IgnoresLayout { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>Its share of the room that a row or column has left over.</summary>
    public float Grow { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>A layout or fitting never makes it smaller.</summary>
    public Vector2 MinSize { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>The rectangle as it stands now, counted from the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var parent = (Parent as Element)?.Rect.Size ?? Vector2.Zero;
            var size = (AnchorMax - AnchorMin) * parent + Size;
            return new Rect(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
        }
    }

    public float Width => Rect.Width;

    public float Height => Rect.Height;

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + Offset, base.LocalPosition.Z);
        set
        {
            base.LocalPosition = value;
            Offset = new Vector2(value.X, value.Y) - AnchorPoint;
        }
    }

    /// <summary>Counter-clockwise, in degrees.</summary>
    public float Angle
    {
        get => LocalAngles.Z;
        set => LocalAngles = new Vector3(0, 0, value);
    }

    /// <summary>From the own place, counted from the pivot, to units of the canvas.</summary>
    internal Matrix3x2 ToCanvas
    {
        get
        {
            var m = WorldMatrix;
            return new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    /// <summary>Does the layout of this element and everything below it now rather than at the end of the frame.</summary>
    public void LayoutNow() { }

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not Element parent)
                return Vector2.Zero;
            var rect = parent.Rect;
            return new Vector2(rect.Left, rect.Bottom) + (AnchorMin + (AnchorMax - AnchorMin) * Pivot) * rect.Size;
        }
    }

    private void Place()
    {
        MovePlace();
        NotifyLayoutChanged();
    }
}
