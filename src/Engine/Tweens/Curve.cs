namespace Nimbara.Engine;

/// <summary>A point of a drawn curve with the slopes on its two sides.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A curve drawn through keys.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    public float Duration => keys.Length > 0 ? keys[^1].Time : 0;

    public float At(float time) => throw new NotImplementedException();
}
