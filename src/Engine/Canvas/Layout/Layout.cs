using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Places the children of its element in order, except for those that ignore layout.</summary>
public abstract class Layout : Component
{
    private readonly List<Element> members = [];

    public Edges Padding { get; set { field = value; Rearrange(); } }

    /// <summary>Where the children go when there is space left, see <see cref="Side"/>.</summary>
    public Vector2 Align { get; set { field = value; Rearrange(); } } = Side.TopLeft;

    /// <summary>The element becomes as wide as its content.</summary>
    public bool FitWidth { get; set { field = value; Rearrange(); } }

    /// <summary>The element becomes as high as its content.</summary>
    public bool FitHeight { get; set { field = value; Rearrange(); } }

    protected override void OnEnabled() => Rearrange();

    protected override void OnDisabled() => Rearrange();

    private protected void Rearrange() => OwnerOrNull?.NotifyLayoutChanged();

    /// <summary>Layouts work on one axis at a time: first horizontally, then vertically, because heights may depend on widths.</summary>
    internal bool Fits(int axis) => axis == 0 ? FitWidth : FitHeight;

    internal float Need(int axis) => Measure(axis, Members()) + Before(axis) + After(axis);

    internal void Arrange(int axis)
    {
        var room = Element.Rect.Size[axis] - Before(axis) - After(axis);
        Arrange(axis, Members(), Before(axis), room);
    }

    /// <summary>The length that the members need.</summary>
    private protected abstract float Measure(int axis, List<Element> members);

    /// <summary>Places the members between <paramref name="start"/> and the end of the room.</summary>
    private protected abstract void Arrange(int axis, List<Element> members, float start, float room);

    private float Before(int axis) => axis == 0 ? Padding.Left : Padding.Bottom;

    private float After(int axis) => axis == 0 ? Padding.Right : Padding.Top;

    private List<Element> Members()
    {
        members.Clear();
        foreach (var child in Element.Children)
        {
            if (child is Element { TakesPart: true } member)
                members.Add(member);
        }

        return members;
    }
}
