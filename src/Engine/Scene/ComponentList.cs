using System.Collections;

namespace Nimbara.Engine;

/// <summary>The components of one object, in the order in which they were added.</summary>
public sealed class ComponentList : IEnumerable<Component>
{
    private readonly SceneObject owner;
    private readonly List<Component> items = [];

    internal ComponentList(SceneObject owner) => this.owner = owner;

    public int Count => items.Count;

    public Component this[int index] => items[index];

    public void Add(Component component)
    {
        if (component.OwnerOrNull is { } other)
            throw new InvalidOperationException($"{component.GetType().Name} already sits on {other}.");
        component.Owner = owner;
        items.Add(component);
        owner.NotifyLayoutChanged();
        if (owner.IsActiveInScene)
            Lifecycle.Refresh(component);
    }

    internal void Remove(Component component)
    {
        items.Remove(component);
        owner.NotifyLayoutChanged();
    }

    public List<Component>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
