namespace Nimbara.Engine;

public enum ShapeForm
{
    Rounded,
    /// <summary>Flat-topped, as wide as the rectangle.</summary>
    Hexagon,
    Ellipse,
}
