using System.Numerics;

namespace Nimbara.Engine;

// The transform.
public partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world;
    private bool worldIsCurrent;

    /// <summary>Relative to the parent, with x to the east, y up and z to the north.</summary>
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            ForgetPlace();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            ForgetPlace();
        }
    }

    /// <summary>Pitch (positive looks down), yaw (positive clockwise from above) and roll, in degrees.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            ForgetPlace();
        }
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is { } parent && Matrix4x4.Invert(parent.WorldMatrix, out var inverse)
            ? Vector3.Transform(value, inverse)
            : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? Quaternion.Concatenate(localRotation, parent.Rotation) : localRotation;
        set => LocalRotation = Parent is { } parent
            ? Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation))
            : value;
    }

    /// <summary>The scale in the world, which is only approximate below rotated parents.</summary>
    public Vector3 Scale
    {
        get => Parent is { } parent ? localScale * parent.Scale : localScale;
        set => LocalScale = Parent is { Scale: { X: not 0, Y: not 0, Z: not 0 } around } ? value / around : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (!worldIsCurrent)
            {
                world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation)
                    * Matrix4x4.CreateTranslation(LocalPosition);
                if (Parent is { } parent)
                    world *= parent.WorldMatrix;
                worldIsCurrent = true;
            }

            return world;
        }
    }

    /// <summary>Invalidates the place in the world, here and below.</summary>
    private protected void ForgetPlace()
    {
        if (!worldIsCurrent)
            return;
        worldIsCurrent = false;
        foreach (var child in Children)
            child.ForgetPlace();
    }

    internal virtual void OnParentChanged() => ForgetPlace();
}
