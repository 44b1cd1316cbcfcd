using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A shader for pictures and text, written in SkSL, with named values.</summary>
public sealed partial class Effect(string source)
{
    public string Source { get; } = source;
    public void Set(string name, float value) => throw new NotImplementedException();
    public void Set(string name, Vector4 value) => throw new NotImplementedException();
    public void Set(string name, Sprite picture) => throw new NotImplementedException();
    public float GetFloat(string name) => throw new NotImplementedException();
}
