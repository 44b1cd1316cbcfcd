using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Engine;

// Looks for components and objects.
public partial class SceneObject
{
    /// <summary>The first component of the type, which may be an interface; or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class =>
        (component = Get<T>()) is not null;

    /// <summary>The first component of the type here or below, in tree order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class =>
        includeInactive || IsSwitchedOn ? SearchDown<T>(includeInactive) : null;

    private T? SearchDown<T>(bool includeInactive) where T : class
    {
        if (IsDestroyed || (!includeInactive && !active))
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
        {
            if (child.SearchDown<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All components of the type here and below, in tree order.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        if (includeInactive || IsSwitchedOn)
            Collect(found, includeInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (IsDestroyed || (!includeInactive && !active))
            return;
        foreach (var component in Components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        foreach (var child in Children)
            child.Collect(found, includeInactive);
    }

    /// <summary>The nearest component of the type, here or above.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first matching object here or below, in tree order, including inactive ones.</summary>
    public SceneObject? Find(Func<SceneObject, bool> match)
    {
        if (IsDestroyed)
            return null;
        if (match(this))
            return this;
        foreach (var child in Children)
        {
            if (child.Find(match) is { } found)
                return found;
        }

        return null;
    }

    public SceneObject? Find(string name) => Find(candidate => candidate.Name == name);
}
