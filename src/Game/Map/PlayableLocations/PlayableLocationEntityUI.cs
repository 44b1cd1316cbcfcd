namespace Trelvane.Maps.PlayableLocations;

/// <summary>Keeps its element on the screen where a point of interest is seen.</summary>
public sealed class PlayableLocationEntityUI(PlayableLocationEntity entity) : Component
{
    /// <summary>Above the ground, in units.</summary>
    public float Height { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera || !entity.Exists())
            return;
        var point = camera.ToScreen(entity.Owner.Position + new Vector3(0, Height, 0));
        Owner.Position = Canvas.ToWorld(new Vector2(point.X, point.Y));
    }
}
