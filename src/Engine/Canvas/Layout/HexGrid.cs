using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Flat-topped hexagons, row by row; every second column is half a cell lower.</summary>
public sealed class HexGrid : Layout
{
    /// <summary>From the centre of a cell to its corners.</summary>
    public float Side { get; set { field = value; Rearrange(); } } = 90;

    public int Columns { get; set { field = value; Rearrange(); } } = 7;

    private Vector2 Cell => new(2 * Side, MathF.Sqrt(3) * Side);

    private protected override float Measure(int axis, List<Element> members)
    {
        if (members.Count == 0)
            return 0;
        var columns = Math.Min(members.Count, Columns);
        if (axis == 0)
            return (columns - 1) * 1.5f * Side + Cell.X;
        // The last row reaches half a cell lower if it has a cell in the second column.
        var rows = (members.Count + Columns - 1) / Columns;
        var lastIsLower = members.Count - (rows - 1) * Columns > 1;
        return rows * Cell.Y + (lastIsLower ? Cell.Y / 2 : 0);
    }

    private protected override void Arrange(int axis, List<Element> members, float start, float room)
    {
        var length = Measure(axis, members);
        start += (room - length) * Align[axis];
        for (var i = 0; i < members.Count; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            var place = axis == 0
                ? start + column * 1.5f * Side
                : start + length - Cell.Y * (row + 1 + column % 2 * 0.5f);
            members[i].Arrange(axis, place, Cell[axis]);
        }
    }
}
