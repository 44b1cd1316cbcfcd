using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Moves the points of a mesh as it is drawn, see <see cref="Renderer.Pose"/>.</summary>
public abstract class Motion
{
    /// <summary>What shaders get as <c>bones</c>: three rows for each bone in the mesh's <see cref="MeshHold"/>.</summary>
    internal abstract Vector4[] Rows { get; }
}
