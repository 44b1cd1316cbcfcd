namespace Nimbara.Engine;

/// <summary>Places children next to each other along an axis.</summary>
public abstract class Line : Layout
{
    public float Spacing { get; set { field = value; Rearrange(); } }

    /// <summary>Children fill the whole width of a column, or the height of a row.</summary>
    public bool Stretch { get; set { field = value; Rearrange(); } }

    public bool Reversed { get; set { field = value; Rearrange(); } }

    private protected abstract int Along { get; }

    /// <summary>Whether the first child has the smallest coordinate.</summary>
    private protected abstract bool Ascends { get; }

    private protected override float Measure(int axis, List<Element> members)
    {
        var sum = axis == Along ? Spacing * Math.Max(0, members.Count - 1) : 0;
        foreach (var member in members)
            sum = axis == Along ? sum + member.WishedLength(axis) : Math.Max(sum, member.WishedLength(axis));
        return sum;
    }

    private protected override void Arrange(int axis, List<Element> members, float start, float room)
    {
        if (axis != Along)
        {
            foreach (var member in members)
            {
                var length = Stretch ? Math.Max(room, member.MinSize[axis]) : member.WishedLength(axis);
                member.Arrange(axis, start + (room - length) * Align[axis], length);
            }

            return;
        }

        var left = room - Measure(axis, members);
        var shares = 0f;
        foreach (var member in members)
            shares += member.Grow;
        var share = left > 0 && shares > 0 ? left / shares : 0;
        if (share == 0)
            start += left * Align[axis];
        var ascends = Ascends != Reversed;
        for (var i = 0; i < members.Count; i++)
        {
            var member = members[ascends ? i : members.Count - 1 - i];
            var length = member.WishedLength(axis) + member.Grow * share;
            member.Arrange(axis, start, length);
            start += length + Spacing;
        }
    }
}
