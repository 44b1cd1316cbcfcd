using System.Collections;

namespace Trelvane.Cam;

/// <summary>Carries the map's camera over the player, or over a creature that it follows. It keeps its height.</summary>
public sealed class CameraRig : Component
{
    private readonly Subscriptions subscriptions = new();

    /// <summary>Null while it stands by itself.</summary>
    public SceneObject? ObjectFollowing { get => field.Exists() ? field : null; private set; }

    protected override void OnStarted()
    {
        subscriptions.Add<MoveCameraRigEvent>(OnMove);
        subscriptions.Add<FollowWithCameraRigEvent>(e => ObjectFollowing = e.ObjectToFollow);
        Map.ZoomChanged += Lean;
    }

    protected override void OnDestroyed()
    {
        subscriptions.End();
        Map.ZoomChanged -= Lean;
    }

    protected override void OnUpdate()
    {
        if (ObjectFollowing is { } followed)
            Owner.Position = OnMyHeight(followed.Position);
    }

    private void OnMove(MoveCameraRigEvent e)
    {
        ObjectFollowing = null;
        var target = OnMyHeight(e.WorldPos);
        if (e.IsAnimated && Owner.IsActiveInScene)
        {
            Run(Move(target, e.Duration, e.Callback));
            return;
        }

        Owner.Position = target;
        e.Callback?.Invoke();
    }

    private IEnumerator Move(Vector3 target, float duration, Action? callback)
    {
        var start = Owner.Position;
        for (var elapsed = 0f; elapsed < duration; elapsed += Clock.Delta)
        {
            Owner.Position = Swing(start, target, elapsed / duration);
            yield return null;
        }

        Owner.Position = target;
        callback?.Invoke();
    }

    /// <summary>Moves on an arc around the origin of the world, or in a straight line if there is no such arc.</summary>
    private static Vector3 Swing(Vector3 from, Vector3 to, float share)
    {
        var (near, far) = (from.Length(), to.Length());
        var cosine = near * far < 1e-6f ? 1 : Math.Clamp(Vector3.Dot(from, to) / (near * far), -1, 1);
        if (MathF.Abs(cosine) > 0.9999f)
            return Vector3.Lerp(from, to, share);
        var angle = MathF.Acos(cosine);
        var direction = (from / near * MathF.Sin((1 - share) * angle) + to / far * MathF.Sin(share * angle)) / MathF.Sin(angle);
        return direction * float.Lerp(near, far, share);
    }

    /// <summary>Tilts the camera down when the player zooms in.</summary>
    private void Lean(float zoom)
    {
        var map = MapConfiguration.Current;
        if (!map.DoAngleChangeOnCreatureFollow)
            return;
        var (start, finish) = (map.CloseupAngleTransitionStartingZoom, map.CloseupAngleTransitionFinishZoom);
        var share = start == finish ? 0 : Math.Clamp((zoom - start) / (finish - start), 0, 1);
        Owner.LocalAngles = new(map.CloseupAngle * share, 0, 0);
    }

    private Vector3 OnMyHeight(Vector3 place) => place with { Y = Owner.Position.Y };
}
