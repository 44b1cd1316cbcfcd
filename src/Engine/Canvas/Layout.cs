using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Places the children of its element in their order. Those that ignore layout stay where they are.</summary>
public abstract class Layout : Component
{
    public Edges Padding { get; set; }

    /// <summary>Where the children stand when there is room left, see <see cref="Side"/>.</summary>
    public Vector2 Align { get; set; } = Side.TopLeft;

    /// <summary>The element becomes as wide as its content.</summary>
    public bool FitWidth { get; set; }

    /// <summary>The element becomes as high as its content.</summary>
    public bool FitHeight { get; set; }
}

/// <summary>From left to right.</summary>
public sealed class Row : Layout
{
    public float Spacing { get; set; }

    /// <summary>Children take the whole height.</summary>
    public bool Stretch { get; set; }

    public bool Reversed { get; set; }
}

/// <summary>From top to bottom.</summary>
public sealed class Column : Layout
{
    public float Spacing { get; set; }

    /// <summary>Children take the whole width.</summary>
    public bool Stretch { get; set; }

    public bool Reversed { get; set; }
}

/// <summary>Cells of one size, row by row.</summary>
public sealed class Grid : Layout
{
    public Vector2 Cell { get; set; } = new(100, 100);

    public Vector2 Spacing { get; set; }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set; }
}

/// <summary>Flat-topped hexagons, column beside column, every second one half a cell lower.</summary>
public sealed class HexGrid : Layout
{
    /// <summary>From the centre of a cell to its corners.</summary>
    public float Side { get; set; } = 90;

    public int Columns { get; set; } = 7;
}
