using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Lets its object be pushed and spun. It weighs one unit, and nothing pulls it down.</summary>
public sealed class Body : Component
{
    private const float Step = (float)PhysicsWorld.StepTime;

    /// <summary>The part of its speed that it loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>The part of its spin that it loses in a second.</summary>
    public float AngularDrag { get; init; } = 0.05f;

    /// <summary>In units a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Round which axis of the world, and how many radians a second.</summary>
    public Vector3 AngularVelocity { get; set; }

    public void AddImpulse(Vector3 impulse) => Velocity += impulse;

    /// <param name="impulse">Along its own axes.</param>
    public void AddSpin(Vector3 impulse) => AngularVelocity += Vector3.Transform(impulse, Owner.Rotation);

    /// <summary>Spins it for the length of one physics step.</summary>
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
