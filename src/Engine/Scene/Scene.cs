namespace Nimbara.Engine;

/// <summary>A set of objects that is loaded and unloaded as one.</summary>
public sealed class Scene
{
    internal Scene(string name, int index)
    {
        Name = name;
        Index = index;
        Roots = new ChildList(this);
    }

    public string Name { get; }

    /// <summary>The place in the list given to <see cref="Scenes.Define"/>; -1 for an empty scene made at run time.</summary>
    public int Index { get; }

    public bool IsLoaded { get; internal set; }

    public ChildList Roots { get; }

    public T Add<T>(T root) where T : SceneObject
    {
        Roots.Add(root);
        return root;
    }
}
