namespace Nimbara;

/// <summary>Lets an object swing to and fro.</summary>
public sealed class RandomSmoothZRotation : Component
{
    /// <summary>Degrees to either side.</summary>
    public float MaxRotationAngle { get; init; } = 45;

    /// <summary>Radians a second: at 1 it takes a little more than six seconds there and back.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>Seconds by which it is ahead of others.</summary>
    public float Offset { get; init; }

    /// <summary>Swings in place of the component's own object.</summary>
    public SceneObject? OverrideTransform { get; init; }

    protected override void OnUpdate()
    {
        var swinging = OverrideTransform ?? Owner;
        swinging.LocalAngles = swinging.LocalAngles with { Z = MaxRotationAngle * MathF.Sin((float)(Clock.Time + Offset) * Speed) };
    }
}
