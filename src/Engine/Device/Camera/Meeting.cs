using System.Numerics;

namespace Nimbara.Engine;

/// <summary>The point where a ray hits a surface.</summary>
internal record struct Meeting(float Distance, Vector3 Normal, Surface? Surface);
