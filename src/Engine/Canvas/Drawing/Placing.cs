using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Where and in which colour a graphic is drawn in this frame.</summary>
/// <param name="Size">Of its element, in units.</param>
/// <param name="ToPixels">From units, y up from the element's lower left corner, to pixels, y down.</param>
/// <param name="Tint">Including the opacity of all parents.</param>
internal readonly record struct Placing(Vector2 Size, Matrix3x2 ToPixels, Color Tint);
