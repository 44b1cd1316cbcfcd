using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Its content has a size of its own, which the element can take.</summary>
internal interface IMeasured
{
    bool FitsWidth { get; }

    bool FitsHeight { get; }

    /// <summary>The size that the content takes when it may be no wider than this.</summary>
    Vector2 Measure(float width);
}
