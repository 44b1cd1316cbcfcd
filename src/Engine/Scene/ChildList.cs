using System.Collections;

namespace Nimbara.Engine;

/// <summary>The children of an object, or the roots of a scene. Later ones are drawn above earlier ones.</summary>
public sealed class ChildList : IEnumerable<SceneObject>
{
    private readonly SceneObject? parent;
    private readonly Scene? scene;
    private readonly List<SceneObject> items = [];

    internal ChildList(SceneObject parent) => this.parent = parent;

    internal ChildList(Scene scene) => this.scene = scene;

    public int Count => items.Count;

    public SceneObject this[int index] => items[index];

    public void Add(SceneObject child)
    {
        if (child.Parent is not null || child.RootOf is not null)
            throw new InvalidOperationException($"{child} already has a place; use {nameof(SceneObject.SetParent)}.");
        Attach(child);
        Lifecycle.Refresh(child);
    }

    /// <summary>For lists that are built with LINQ inside an initialiser.</summary>
    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children)
            Add(child);
    }

    internal void Attach(SceneObject child)
    {
        child.Parent = parent;
        child.RootOf = scene;
        items.Add(child);
        child.ForgetPlace();
        child.NotifyLayoutChanged();
    }

    internal void Detach(SceneObject child)
    {
        child.NotifyLayoutChanged();
        items.Remove(child);
        child.Parent = null;
        child.RootOf = null;
        child.ForgetPlace();
    }

    internal int IndexOf(SceneObject child) => items.IndexOf(child);

    internal void Move(SceneObject child, int index)
    {
        items.Remove(child);
        items.Insert(Math.Clamp(index, 0, items.Count), child);
        child.NotifyLayoutChanged();
    }

    public List<SceneObject>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
