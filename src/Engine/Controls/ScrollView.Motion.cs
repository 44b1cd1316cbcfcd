using System.Numerics;

namespace Nimbara.Engine;

// How the content moves while nobody holds it.
public sealed partial class ScrollView
{
    private const float WheelPace = 16;

    /// <summary>The share of its speed that gliding content still has after a second.</summary>
    private const float Glide = 0.135f;

    /// <summary>How strongly content is pulled back from beyond its ends, and to where it snaps.</summary>
    private const float Pull = 14;

    /// <summary>Released content snaps to where it would be after this many seconds.</summary>
    private const float Foresight = 0.25f;

    private const float Slowest = 5;

    /// <summary>What moves faster has left the finger before anybody has read it.</summary>
    private const float Readable = 100;

    private Vector2 lastCorner;
    private Vector2 wheelRest;
    private Vector2? snapsTo;

    /// <summary>When the content last moved by itself, too fast to be read; see <see cref="Haste.Time"/>.</summary>
    internal double RushedAt { get; private set; } = double.NegativeInfinity;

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
        if (!isDragged && Vector2.Distance(Corner, lastCorner) > Readable * Clock.RealDelta)
            RushedAt = Runtime.Current.Pointers.Haste.Time;
        if (Corner != lastCorner)
            Guard.Tell(Moved, Position);
        lastCorner = Corner;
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

            // A critically damped spring.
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

    /// <summary>The nearest place at which the content fills the view. Smaller content is placed by its pivot.</summary>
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
}
