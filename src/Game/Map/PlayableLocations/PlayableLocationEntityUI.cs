namespace Trelvane.Maps.PlayableLocations;

/// <summary>Keeps its element on the screen where a point of interest is seen.</summary>
[ExecutionOrder(200)] // After the camera has moved.
public sealed class PlayableLocationEntityUI(PlayableLocationEntity entity) : Component
{
    /// <summary>Beyond every screen: for places behind the camera, or in the haze.</summary>
    private static readonly Vector2 away = new(-10_000);

    /// <summary>Above the ground, in units of the entity.</summary>
    public float Height { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera || !entity.Exists())
            return;
        var point = camera.ToScreen(entity.Owner.Position + new Vector3(0, Height * entity.Owner.Scale.Y, 0));
        var isSeen = point.Z > 0 && point.Z < Pin.Farthest;
        Owner.Position = Canvas.ToWorld(isSeen ? point.AsVector2() : away);
    }
}
