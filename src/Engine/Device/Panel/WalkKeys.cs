using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// Moves the phone with the arrow keys, or W, A, S and D, relative to where the player looks. Shift makes it faster.
/// </summary>
internal sealed class WalkKeys(LocationService location) : Component
{
    /// <summary>In metres per second. Nobody wants to walk at walking pace at a desk.</summary>
    private const float Pace = 12;

    private const float FastPace = 40;

    private bool walks;

    protected override void OnUpdate()
    {
        // Without a world on the screen, the keys are for other things; in the camera view, they turn the phone.
        var way = Camera.Main is null || Device.Camera.IsOn || TextField.IsTyping ? Vector2.Zero : Keys.Way;
        if (way != Vector2.Zero)
        {
            var ahead = Camera.Main!.Owner.Forward;
            location.Heading = float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z) + MathF.Atan2(way.X, way.Y));
            location.Walk(Keys.Shift ? FastPace : Pace);
        }
        else if (walks)
        {
            location.Walk(0);
        }

        walks = way != Vector2.Zero;
    }
}
