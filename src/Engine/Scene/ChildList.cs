using System.Collections;

namespace Nimbara.Engine;

/// <summary>
/// The children of an object, or the roots of a scene. Later ones are drawn on top of earlier ones. Destroyed ones are
/// skipped but only removed at the end of the frame, so children can be destroyed while they are enumerated.
/// </summary>
public sealed class ChildList : IEnumerable<SceneObject>
{
    private readonly SceneObject? parent;
    private readonly Scene? scene;
    private readonly List<SceneObject> items = [];
    private int destroyed;

    internal ChildList(SceneObject parent) => this.parent = parent;

    internal ChildList(Scene scene) => this.scene = scene;

    public int Count => items.Count - destroyed;

    public SceneObject this[int index] =>
        (uint)index < (uint)Count ? items[PlaceOf(index)] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Including those that will be removed at the end of the frame.</summary>
    internal List<SceneObject> WithDestroyed => items;

    public void Add(SceneObject child)
    {
        Attach(child);
        Lifecycle.Refresh(child);
    }

    /// <summary>For initialisers that create children with LINQ.</summary>
    public void Add(IEnumerable<SceneObject> children)
    {
        foreach (var child in children)
            Add(child);
    }

    internal void Attach(SceneObject child)
    {
        if (child.Siblings is not null)
            throw new InvalidOperationException($"{child} already has a place; use {nameof(SceneObject.SetParent)}.");
        child.Parent = parent;
        child.RootOf = scene;
        items.Add(child);
        destroyed += child.IsDestroyed ? 1 : 0;
        child.OnParentChanged();
        child.NotifyLayoutChanged();
    }

    internal void Detach(SceneObject child)
    {
        child.NotifyLayoutChanged();
        items.Remove(child);
        destroyed -= child.IsDestroyed ? 1 : 0;
        child.Parent = null;
        child.RootOf = null;
        child.OnParentChanged();
    }

    /// <summary>To be called when one of the children is destroyed.</summary>
    internal void CountDestroyed() => destroyed++;

    internal int IndexOf(SceneObject child)
    {
        var index = 0;
        foreach (var sibling in this)
        {
            if (sibling == child)
                return index;
            index++;
        }

        return -1;
    }

    internal void Move(SceneObject child, int index)
    {
        if (child.IsDestroyed)
            return;
        items.Remove(child);
        items.Insert(PlaceOf(Math.Clamp(index, 0, Count)), child);
        child.NotifyLayoutChanged();
    }

    /// <summary>Converts an index among the living children to one among all items.</summary>
    private int PlaceOf(int index)
    {
        if (destroyed == 0)
            return index;
        var place = 0;
        for (; place < items.Count; place++)
        {
            if (!items[place].IsDestroyed && index-- == 0)
                break;
        }

        return place;
    }

    public Enumerator GetEnumerator() => new(items);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<SceneObject>
    {
        private List<SceneObject>.Enumerator items;

        internal Enumerator(List<SceneObject> items) => this.items = items.GetEnumerator();

        public readonly SceneObject Current => items.Current;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (items.MoveNext())
            {
                if (!items.Current.IsDestroyed)
                    return true;
            }

            return false;
        }

        readonly void IEnumerator.Reset() => throw new NotSupportedException();

        public void Dispose() => items.Dispose();
    }
}
