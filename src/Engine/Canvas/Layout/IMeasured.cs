using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A component whose content has a natural size, which the element can take.</summary>
internal interface IMeasured
{
    bool FitsWidth { get; }

    bool FitsHeight { get; }

    /// <summary>The size of the content when it may be no wider than this.</summary>
    Vector2 Measure(float width);
}
