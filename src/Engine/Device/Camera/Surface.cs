using System.Numerics;

namespace Nimbara.Engine;

/// <summary>The colour of a point on a surface in linear light, and the light that it emits.</summary>
internal delegate (Vector3 Color, Vector3 Shine) Surface(Vector3 point, Vector3 normal);
