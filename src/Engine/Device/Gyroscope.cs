using System.Numerics;

namespace Nimbara.Engine;

/// <summary>How the phone is held, as its sensor reports it: without any rotation, it lies flat with the screen up.</summary>
public sealed class Gyroscope
{
    private const float QuarterTurn = MathF.PI / 2;
    private const float Degree = MathF.PI / 180;

    private Vector2 turned;

    internal Gyroscope()
    {
        Look(0, 18);
        turned = default;
    }

    public Quaternion Attitude { get; private set; }

    /// <summary>In radians per second around each axis.</summary>
    public Vector3 RotationRate { get; private set; }

    /// <summary>The direction of the phone's back, in degrees clockwise from north.</summary>
    public float Yaw { get; private set; }

    /// <summary>Degrees below the horizon.</summary>
    public float Pitch { get; private set; }

    /// <summary>Only for <see cref="Phone"/>, which turns the compass as well.</summary>
    internal void Look(float yaw, float pitch)
    {
        turned += new Vector2(pitch - Pitch, MathF.IEEERemainder(yaw - Yaw, 360)) * Degree;
        (Yaw, Pitch) = (yaw, pitch);
        Attitude = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -QuarterTurn)
            * Angles.ToRotation(new Vector3(pitch, yaw, 0))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -QuarterTurn);
    }

    internal void Advance()
    {
        RotationRate = Clock.RealDelta > 0 ? new Vector3(turned, 0) / Clock.RealDelta : default;
        turned = default;
    }
}
