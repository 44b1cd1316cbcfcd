using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A graphic whose content has a size of its own, asked for by layouts that fit to it.</summary>
internal interface IMeasured
{
    /// <summary>The size that the content takes when it may be no wider than this.</summary>
    Vector2 Measure(float width);
}
