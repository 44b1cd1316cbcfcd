using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Cells of one size, row by row.</summary>
public sealed class Grid : Layout
{
    public Vector2 Cell { get; set { field = value; Rearrange(); } } = new(100, 100);

    public Vector2 Spacing { get; set { field = value; Rearrange(); } }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set { field = value; Rearrange(); } }

    private protected override float Measure(int axis, List<Element> members)
    {
        var columns = ColumnsFor(members.Count);
        var cells = axis == 0 ? columns : (members.Count + columns - 1) / columns;
        return Math.Max(0, cells * (Cell[axis] + Spacing[axis]) - Spacing[axis]);
    }

    private protected override void Arrange(int axis, List<Element> members, float start, float room)
    {
        var length = Measure(axis, members);
        start += (room - length) * Align[axis];
        var columns = ColumnsFor(members.Count);
        var step = Cell[axis] + Spacing[axis];
        for (var i = 0; i < members.Count; i++)
        {
            var place = axis == 0 ? start + i % columns * step : start + length - Cell.Y - i / columns * step;
            members[i].Arrange(axis, place, Cell[axis]);
        }
    }

    private int ColumnsFor(int count)
    {
        if (Columns > 0)
            return Columns;
        if (FitWidth)
            return Math.Max(1, count);
        var room = Element.Width - Padding.Left - Padding.Right;
        return Math.Clamp((int)MathF.Floor((room + Spacing.X + 0.01f) / (Cell.X + Spacing.X)), 1, Math.Max(1, count));
    }
}
