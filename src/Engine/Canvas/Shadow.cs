using System.Numerics;

namespace Nimbara.Engine;

public readonly record struct Shadow(Vector2 Offset, float Blur, Color Color);
