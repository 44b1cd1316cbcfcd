using System.Numerics;

namespace Nimbara.Engine;

public enum ShaderType
{
    Float,
    Int,
    Vector2,
    Vector3,
    Vector4,
    Matrix,
    Texture,
}

/// <summary>A value that a shader asks for, with its default.</summary>
public sealed record ShaderProperty(string Name, ShaderType Type, Vector4 Default);
