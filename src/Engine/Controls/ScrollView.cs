using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// Shows a part of <see cref="Content"/>, its child, moved by dragging and the wheel.
/// A <see cref="Mask"/> beside it cuts off the rest.
/// </summary>
public sealed class ScrollView : Control, IDragReady, IDragBegin, IDrag, IDragEnd, IScroll
{
    private const float UnitsOfNotch = 160;
    private const float WheelPace = 16;

    /// <summary>The part of its speed that gliding content keeps for a second.</summary>
    private const float Glide = 0.135f;

    /// <summary>How hard the ends and the places to rest at pull.</summary>
    private const float Pull = 14;

    /// <summary>How far ahead a throw looks for its place to rest, in seconds.</summary>
    private const float Foresight = 0.25f;

    private const float Slowest = 5;

    private Vector2 grip;
    private Vector2 lastCorner;
    private Vector2 wheelRest;
    private Vector2? snapsTo;
    private ScrollView? outer;
    private bool isDragged;

    public Element? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content glides on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Lets the content rest only at multiples of this distance from its left or top. 0 for anywhere.</summary>
    public float Snap { get; set; }

    /// <summary>0 to 1 from the left and from the bottom.</summary>
    public Vector2 Position
    {
        get
        {
            var (corner, spare) = (Corner, Spare);
            return new Vector2(spare.X > 0 ? -corner.X / spare.X : 0, spare.Y > 0 ? -corner.Y / spare.Y : 0);
        }

        set
        {
            var before = Corner;
            SetQuietly(value);
            if (Corner != before)
                Guard.Tell(Moved, Position);
        }
    }

    /// <summary>Of the content, in units a second.</summary>
    public Vector2 Velocity { get; set; }

    public event Action<Vector2>? Moved;

    /// <summary>The content's lower left corner, counted from that of the view.</summary>
    private Vector2 Corner
    {
        get
        {
            if (Content is not { } content)
                return Vector2.Zero;
            var (view, rect, place) = (Element.Rect, content.Rect, content.LocalPosition);
            return new Vector2(place.X + rect.Left - view.Left, place.Y + rect.Bottom - view.Bottom);
        }

        set
        {
            // Less than can be seen is left alone, so that what rests truly rests.
            var way = value - Corner;
            if (Content is { } content && way.LengthSquared() > 1e-4f)
                content.Offset += way;
        }
    }

    /// <summary>By how much the content is larger than the view.</summary>
    private Vector2 Spare => Content is { } content ? content.Rect.Size - Element.Rect.Size : Vector2.Zero;

    /// <summary>Moves the content without telling <see cref="Moved"/>.</summary>
    public void SetQuietly(Vector2 position)
    {
        // The content may have grown in this frame.
        Element.LayoutNow();
        var (corner, spare) = (Corner, Spare);
        for (var axis = 0; axis < 2; axis++)
        {
            if (CanMove(axis))
                corner[axis] = -position[axis] * spare[axis];
        }

        Corner = corner;
        Stop();
    }

    protected override void OnLateUpdate()
    {
        if (Content is null || Clock.RealDelta <= 0)
            return;
        var corner = Corner;
        if (isDragged)
            Velocity = Vector2.Lerp(Velocity, (corner - lastCorner) / Clock.RealDelta, Math.Min(1, 12 * Clock.RealDelta));
        else if (wheelRest != Vector2.Zero)
            Corner = TurnOn(corner);
        else
            Corner = GlideOn(corner);
        if (Corner != lastCorner)
            Guard.Tell(Moved, Position);
        lastCorner = Corner;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        isDragged = false;
        Stop();
    }

    void IDragReady.OnDragReady(PointerEvent pointer) => Stop();

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        var axis = way.X > way.Y ? 0 : 1;
        outer = CanMove(axis) ? null : OuterThatMoves(axis);
        if (outer is not null)
        {
            ((IDragBegin)outer).OnDragBegin(pointer);
            return;
        }

        isDragged = IsUsable;
        lastCorner = Corner;
        grip = Corner - Canvas.ToLocal(Element, pointer.Position);
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (outer is not null)
        {
            ((IDrag)outer).OnDrag(pointer);
            return;
        }

        if (!isDragged)
            return;
        var wanted = grip + Canvas.ToLocal(Element, pointer.Position);
        var (corner, bounded, view) = (Corner, Bound(wanted), Element.Rect.Size);
        for (var axis = 0; axis < 2; axis++)
        {
            if (CanMove(axis))
                corner[axis] = bounded[axis] + Stretch(wanted[axis] - bounded[axis], view[axis]);
        }

        Corner = corner;
    }

    void IDragEnd.OnDragEnd(PointerEvent pointer)
    {
        if (outer is not null)
        {
            ((IDragEnd)outer).OnDragEnd(pointer);
            outer = null;
            return;
        }

        isDragged = false;
        if (!Inertia)
            Velocity = Vector2.Zero;
        if (Snap > 0)
            snapsTo = NearestRest(Corner + Velocity * Foresight);
    }

    void IScroll.OnScroll(PointerEvent pointer, float notches)
    {
        var axis = CanMove(1) ? 1 : 0;
        if (!IsUsable || !CanMove(axis))
        {
            if (OuterThatMoves(1) is IScroll further)
                further.OnScroll(pointer, notches);
            return;
        }

        Velocity = Vector2.Zero;
        snapsTo = null;
        // Turned towards the player, the view goes down or to the right.
        wheelRest[axis] += UnitsOfNotch * notches * (axis == 1 ? -1 : 1);
    }

    private bool IsOn(int axis) => axis == 0 ? Horizontal : Vertical;

    private bool CanMove(int axis) => IsOn(axis) && Spare[axis] > 0;

    private ScrollView? OuterThatMoves(int axis)
    {
        for (var at = Owner.Parent; at is not null; at = at.Parent)
        {
            if (at.Get<ScrollView>() is { IsRunning: true } view && view.CanMove(axis))
                return view;
        }

        return null;
    }

    private void Stop()
    {
        Velocity = wheelRest = Vector2.Zero;
        snapsTo = null;
    }

    private Vector2 TurnOn(Vector2 corner)
    {
        var step = wheelRest * (1 - MathF.Exp(-WheelPace * Clock.RealDelta));
        wheelRest = wheelRest.Length() < 1 ? Vector2.Zero : wheelRest - step;
        if (wheelRest == Vector2.Zero && Snap > 0)
            snapsTo = NearestRest(corner);
        return Bound(corner + step);
    }

    private Vector2 GlideOn(Vector2 corner)
    {
        var (bounded, velocity, time) = (Bound(corner), Velocity, Clock.RealDelta);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!IsOn(axis))
                continue;
            var rest = snapsTo?[axis] ?? bounded[axis];
            if (snapsTo is null && corner[axis] == rest)
            {
                corner[axis] += velocity[axis] * time;
                velocity[axis] *= MathF.Pow(Glide, time);
                if (Math.Abs(velocity[axis]) < Slowest)
                    velocity[axis] = 0;
                continue;
            }

            // A spring without swinging.
            var away = corner[axis] - rest;
            var push = (velocity[axis] + Pull * away) * time;
            var calming = MathF.Exp(-Pull * time);
            away = (away + push) * calming;
            velocity[axis] = (velocity[axis] - Pull * push) * calming;
            if (Math.Abs(away) < 0.5f && Math.Abs(velocity[axis]) < Slowest)
                (away, velocity[axis]) = (0, 0);
            corner[axis] = rest + away;
        }

        Velocity = velocity;
        if (velocity == Vector2.Zero)
            snapsTo = null;
        return corner;
    }

    /// <summary>The nearest place at which the view shows nothing beyond the content. Smaller content stands as its pivot says.</summary>
    private Vector2 Bound(Vector2 corner)
    {
        var spare = Spare;
        for (var axis = 0; axis < 2; axis++)
        {
            if (IsOn(axis))
                corner[axis] = spare[axis] > 0 ? Math.Clamp(corner[axis], -spare[axis], 0) : -spare[axis] * Content!.Pivot[axis];
        }

        return corner;
    }

    private Vector2 NearestRest(Vector2 corner)
    {
        var top = -Spare.Y;
        return Bound(new Vector2(MathF.Round(corner.X / Snap) * Snap, top + MathF.Round((corner.Y - top) / Snap) * Snap));
    }

    /// <summary>Beyond the ends the content follows the finger less and less.</summary>
    private static float Stretch(float beyond, float view) =>
        MathF.Sign(beyond) * (1 - 1 / (Math.Abs(beyond) * 0.55f / view + 1)) * view;
}
