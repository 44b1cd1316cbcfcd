using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// An object of the 2D tree. Its rectangle hangs on its parent's: x to the right, y up, in units of the canvas.
/// </summary>
/// <remarks>
/// What is set here is what the element wishes; <see cref="Rect"/> tells how it stands, after the layout of its
/// parent and the fit to its content had their say. The order in which things are set never matters.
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

    /// <summary>Puts a point of this element on the same point of the parent: both anchors and the pivot, as far as they are not set on their own.</summary>
    public Vector2 At { get => at; set { (at, isAlong) = (value, false); Resize(); } }

    /// <summary>
    /// Lies along a whole side of the parent: as wide as the parent at <see cref="Side.Top"/> and
    /// <see cref="Side.Bottom"/>, as high at <see cref="Side.Left"/> and <see cref="Side.Right"/>.
    /// </summary>
    public Vector2 Along { set { (at, isAlong) = (value, true); Resize(); } }

    /// <summary>Fills the parent, or the part of it between the anchors, but for these distances.</summary>
    public Edges? Margin { get; set { field = value; Resize(); } }

    /// <summary>The part of the parent, in fractions, to which the lower left and upper right corners hold.</summary>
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

    /// <summary>The own point, in fractions, that is placed, turned and scaled about.</summary>
    public Vector2 Pivot
    {
        get => pivot ?? at;
        set { pivot = value; Resize(); }
    }

    /// <summary>The size, or what is added to the part of the parent that anchors or margin span.</summary>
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

    /// <summary>How far the element stands from where its anchors, its margin or the parent's layout put it.</summary>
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

    /// <summary>From the own place, counted from the pivot, to units of the canvas.</summary>
    internal Matrix3x2 ToCanvas
    {
        get
        {
            var m = WorldMatrix;
            return new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }

    /// <summary>From units of the canvas to the own place, counted from the pivot; fails when the element has shrunk to nothing.</summary>
    internal bool TryLocate(Vector2 canvasPoint, out Vector2 point)
    {
        var isThere = Matrix3x2.Invert(ToCanvas, out var back);
        point = Vector2.Transform(canvasPoint, back);
        return isThere;
    }

    /// <summary>Something here changed that a layout has to look at.</summary>
    internal bool NeedsLayout { get; set; }

    /// <summary>The same somewhere below.</summary>
    internal bool NeedsLayoutBelow { get; set; }

    internal bool TakesPart => Active && !IsDestroyed && !IgnoresLayout;

    /// <summary>Does the layout of this element and everything below it now rather than at the end of the frame.</summary>
    public void LayoutNow() => LayoutPass.Run(this);

    /// <summary>The length that a layout of the parent starts from.</summary>
    internal float WishedLength(int axis) =>
        Math.Max(MinSize[axis], float.IsNaN(fitted[axis]) ? Size[axis] : fitted[axis]);

    /// <summary>Takes the length of the own content; NaN when it does not count.</summary>
    internal void Fit(int axis, float length) => Change(ref fitted, axis, Math.Max(length, MinSize[axis]));

    /// <summary>Takes the place that the parent's layout gives, counted from the parent's lower left corner.</summary>
    internal void Arrange(int axis, float start, float length)
    {
        if (isGuest)
        {
            // Came from another parent and was kept where it stood; here it has a place of its own.
            Offset = Vector2.Zero;
        }

        Change(ref given, axis, length);
        if (corner[axis] == start)
            return;
        corner[axis] = start;
        ForgetPlace();
    }

    /// <summary>No layout of the parent counts any more.</summary>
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

    /// <summary>Where the pivot stands in the parent before <see cref="Offset"/>.</summary>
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

    /// <summary>The middle of a side goes out to one of its ends.</summary>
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

    /// <summary>Forgets the size here and below, where it may hang on this one.</summary>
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
