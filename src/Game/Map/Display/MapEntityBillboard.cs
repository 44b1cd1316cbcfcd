namespace Drennic.Util;

/// <summary>Turns its object to the camera.</summary>
public sealed class MapEntityBillboard : Component
{
    /// <summary>Whether it stays upright.</summary>
    public bool IsVerticalRotationOnly { get; init; }

    protected override void OnUpdate()
    {
        if (Camera.Main is not { Owner: var eye })
            return;
        if (!IsVerticalRotationOnly)
        {
            Owner.Rotation = eye.Rotation;
            return;
        }

        var way = eye.Position with { Y = 0 } - Owner.Position;
        var level = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        const float degrees = 180 / MathF.PI;
        Owner.Rotation = Angles.ToRotation(new Vector3(MathF.Atan2(-way.Y, level) * degrees, MathF.Atan2(way.X, way.Z) * degrees, 0));
    }
}
