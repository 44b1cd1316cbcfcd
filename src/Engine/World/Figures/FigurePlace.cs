using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A marked place on a figure, such as the tip of its nose.</summary>
public sealed class FigurePlace
{
    internal FigurePlace(int bone, Matrix4x4 toBone) => (Bone, ToBone) = (bone, toBone);

    /// <summary>The index of the bone that it moves with.</summary>
    internal int Bone { get; }

    /// <summary>Transforms from the place to the bone.</summary>
    internal Matrix4x4 ToBone { get; }
}
