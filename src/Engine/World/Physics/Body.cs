using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Lets its object be pushed and spun. It has a mass of 1, and there is no gravity.</summary>
public sealed class Body : Component
{
    private const float Step = (float)PhysicsWorld.StepTime;

    /// <summary>The fraction of its velocity that it loses per second.</summary>
    public float Drag { get; init; }

    /// <summary>The fraction of its angular velocity that it loses per second.</summary>
    public float AngularDrag { get; init; } = 0.05f;

    /// <summary>In units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>The axis in the world, as long as the radians per second.</summary>
    public Vector3 AngularVelocity { get; set; }

    public void AddImpulse(Vector3 impulse) => Velocity += impulse;

    /// <param name="impulse">Relative to its own axes.</param>
    public void AddSpin(Vector3 impulse) => AngularVelocity += Vector3.Transform(impulse, Owner.Rotation);

    /// <summary>Applies a torque for one physics step.</summary>
    public void AddTorque(Vector3 torque) => AngularVelocity += torque * Step;

    protected override void OnPhysicsStep()
    {
        Velocity *= Math.Max(0, 1 - Drag * Step);
        AngularVelocity *= Math.Max(0, 1 - AngularDrag * Step);
        if (Velocity != Vector3.Zero)
            Owner.Position += Velocity * Step;
        var angle = AngularVelocity.Length() * Step;
        if (angle > 1e-6f)
            Owner.Rotation = Quaternion.Normalize(Quaternion.Concatenate(Owner.Rotation, Quaternion.CreateFromAxisAngle(Vector3.Normalize(AngularVelocity), angle)));
    }
}
