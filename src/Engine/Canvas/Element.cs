using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// An object of the 2D tree. Its rectangle is placed relative to its parent's: x to the right, y up, in units of the canvas.
/// </summary>
/// <remarks>
/// What is set here is a wish; <see cref="Rect"/> is the result, after the parent's layout and the fit to the content.
/// The order in which properties are set never matters.
/// </remarks>
public class Element(string name = "") : SceneObject(name)
{
    private static readonly Vector2 Open = new(float.NaN);

    private Vector2 at = Side.Center;
    private bool isAlong;
    private Vector2? anchorMin;
    private Vector2? anchorMax;
    private Vector2? pivot;
    private Vector2 fitted = Open;
    private Vector2 given = Open;
    private Vector2 corner = Open;
    private Vector2 offset;
    private bool isGuest;
    private Rect rect;
    private bool rectIsCurrent;

    /// <summary>Aligns a point of this element with the same point of the parent. Sets both anchors and the pivot, unless they are set on their own.</summary>
    public Vector2 At { get => at; set { (at, isAlong) = (value, false); Resize(); } }

    /// <summary>
    /// Lies along a whole side of the parent: as wide as the parent at <see cref="Side.Top"/> and
    /// <see cref="Side.Bottom"/>, as high at <see cref="Side.Left"/> and <see cref="Side.Right"/>.
    /// </summary>
    public Vector2 Along { set { (at, isAlong) = (value, true); Resize(); } }

    /// <summary>Fills the parent, or the part of it between the anchors, except for these margins.</summary>
    public Edges? Margin { get; set { field = value; Resize(); } }

    /// <summary>With <see cref="AnchorMax"/>, the part of the parent that the corners are attached to, in fractions.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin ?? (Margin is not null ? Vector2.Zero : isAlong ? Spread(0) : at);
        set { anchorMin = value; Resize(); }
    }

    public Vector2 AnchorMax
    {
        get => anchorMax ?? (Margin is not null ? Vector2.One : isAlong ? Spread(1) : at);
        set { anchorMax = value; Resize(); }
    }

    /// <summary>The point, in fractions, by which it is placed, rotated and scaled.</summary>
    public Vector2 Pivot
    {
        get => pivot ?? at;
        set { pivot = value; Resize(); }
    }

    /// <summary>The size; where anchors or a margin already span a part of the parent, it is added to that.</summary>
    public Vector2 Size
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Resize();
        }
    }

    /// <summary>The distance from where anchors, margin or the parent's layout put it.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            offset = value;
            isGuest = false;
            ForgetPlace();
        }
    }

    /// <summary>Keeps the parent's row, column or grid from placing it.</summary>
    public bool IgnoresLayout { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>Its share of the space that is left over in a row or column.</summary>
    public float Grow { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>No layout and no fitting to content makes it smaller.</summary>
    public Vector2 MinSize { get; set { field = value; NotifyLayoutChanged(); } }

    /// <summary>The current rectangle, relative to the pivot.</summary>
    public Rect Rect
    {
        get
        {
            if (!rectIsCurrent)
            {
                var parent = (Parent as Element)?.Rect.Size ?? Vector2.Zero;
                var size = (AnchorMax - AnchorMin) * parent + Size;
                if (Margin is { } margin)
                    size -= new Vector2(margin.Left + margin.Right, margin.Bottom + margin.Top);
                size = new Vector2(Length(0, size.X), Length(1, size.Y));
                rect = new Rect(-size.X * Pivot.X, -size.Y * Pivot.Y, size.X, size.Y);
                rectIsCurrent = true;
            }

            return rect;
        }
    }

    public float Width => Rect.Width;

    public float Height => Rect.Height;

    public override Vector3 LocalPosition
    {
        get => new(Home + offset, base.LocalPosition.Z);
        set
        {
            offset = value.AsVector2() - Home;
            base.LocalPosition = value;
        }
    }

    /// <summary>Counter-clockwise, in degrees.</summary>
    public float Angle
    {
        get => LocalAngles.Z;
        set => LocalAngles = new Vector3(0, 0, value);
    }

    /// <summary>From points relative to the pivot to units of the canvas.</summary>
    internal Matrix3x2 ToCanvas
    {
        get
        {
            var m = WorldMatrix;
            return new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    /// <summary>The reverse of <see cref="ToCanvas"/>; fails when the element is scaled to nothing.</summary>
    internal bool TryLocate(Vector2 canvasPoint, out Vector2 point)
    {
        var isThere = Matrix3x2.Invert(ToCanvas, out var back);
        point = Vector2.Transform(canvasPoint, back);
        return isThere;
    }

    /// <summary>Something here has changed that affects the layout.</summary>
    internal bool NeedsLayout { get; set; }

    /// <summary>Something below has changed that affects the layout.</summary>
    internal bool NeedsLayoutBelow { get; set; }

    internal bool TakesPart => Active && !IsDestroyed && !IgnoresLayout;

    /// <summary>Lays out this element and everything below it now, rather than at the end of the frame.</summary>
    public void LayoutNow() => LayoutPass.Run(this);

    /// <summary>The length that the parent's layout starts from.</summary>
    internal float WishedLength(int axis) =>
        Math.Max(MinSize[axis], float.IsNaN(fitted[axis]) ? Size[axis] : fitted[axis]);

    /// <summary>Takes the length of its content; NaN if it does not fit to its content.</summary>
    internal void Fit(int axis, float length) => Change(ref fitted, axis, Math.Max(length, MinSize[axis]));

    /// <summary>Takes the place that the parent's layout gives it, relative to the parent's lower left corner.</summary>
    internal void Arrange(int axis, float start, float length)
    {
        if (isGuest)
        {
            // It kept its position when it came from another parent; now the layout has a place for it.
            Offset = Vector2.Zero;
        }

        Change(ref given, axis, length);
        if (corner[axis] == start)
            return;
        corner[axis] = start;
        ForgetPlace();
    }

    /// <summary>The parent's layout no longer places it.</summary>
    internal void Release()
    {
        if (float.IsNaN(given.X) && float.IsNaN(given.Y))
            return;
        given = corner = Open;
        ForgetRect();
    }

    internal override void OnParentChanged()
    {
        base.OnParentChanged();
        given = corner = Open;
        isGuest |= Parent is null;
        ForgetRect();
    }

    private protected override void OnLayoutChanged()
    {
        NeedsLayout = true;
        var above = Parent as Element;
        for (; above is not null && above.Get<Layout>() is not null; above = above.Parent as Element)
            above.NeedsLayout = true;
        for (; above is { NeedsLayoutBelow: false }; above = above.Parent as Element)
            above.NeedsLayoutBelow = true;
    }

    /// <summary>Where the pivot is in the parent, without <see cref="Offset"/>.</summary>
    private Vector2 Home
    {
        get
        {
            var size = Rect.Size;
            var parent = (Parent as Element)?.Rect ?? default;
            var anchor = AnchorMin + (AnchorMax - AnchorMin) * Pivot;
            var home = anchor * parent.Size;
            if (Margin is { } margin)
                home += new Vector2(margin.Left, margin.Bottom) * (Vector2.One - Pivot) - new Vector2(margin.Right, margin.Top) * Pivot;
            for (var axis = 0; axis < 2; axis++)
            {
                if (!float.IsNaN(corner[axis]))
                    home[axis] = corner[axis] + size[axis] * Pivot[axis];
            }

            return new Vector2(parent.Left, parent.Bottom) + home;
        }
    }

    /// <summary>For an element along a side: from the middle of that side to one of its ends.</summary>
    private Vector2 Spread(float end) => new(at.X == 0.5f ? end : at.X, at.Y == 0.5f ? end : at.Y);

    private float Length(int axis, float wished) =>
        !float.IsNaN(given[axis]) ? given[axis] : !float.IsNaN(fitted[axis]) ? fitted[axis] : wished;

    private void Change(ref Vector2 lengths, int axis, float length)
    {
        if (lengths[axis].Equals(length))
            return;
        lengths[axis] = length;
        ForgetRect();
    }

    private void Resize()
    {
        ForgetRect();
        NotifyLayoutChanged();
    }

    /// <summary>Forgets the size here, and below, where it may depend on this one.</summary>
    private void ForgetRect()
    {
        ForgetPlace();
        NeedsLayout = true;
        if (!rectIsCurrent)
            return;
        rectIsCurrent = false;
        foreach (var child in Children)
            (child as Element)?.ForgetRect();
    }
}
