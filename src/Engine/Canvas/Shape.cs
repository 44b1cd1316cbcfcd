using System.Numerics;

namespace Nimbara.Engine;

public enum ShapeForm
{
    Rounded,
    /// <summary>Flat-topped, as wide as the rectangle.</summary>
    Hexagon,
    Ellipse,
}

public readonly record struct Shadow(Vector2 Offset, float Blur, Color Color);

public readonly record struct Border(float Width, Color Color);

/// <summary>A plain surface: panels, cards, bars, rings.</summary>
public sealed class Shape : Graphic
{
    public ShapeForm Form { get; set; }

    /// <summary>Radius of the corners; half the height or more makes the ends fully round.</summary>
    public float Corner { get; set; }

    public Fill? Fill { get; set; } = Color.White;

    public Border Border { get; set; }

    public Shadow Shadow { get; set; }

    protected override void Paint(Painter painter) => throw new NotImplementedException();
}
