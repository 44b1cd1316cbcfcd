using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A picture that can be drawn at any size. Kept by the asset catalogue and shared.</summary>
public sealed partial class Sprite
{
    internal Sprite(string key, Vector2 size) => (Key, Size) = (key, size);

    public string Key { get; }

    /// <summary>The size at which it was drawn.</summary>
    public Vector2 Size { get; }
}
