namespace Nimbara.Engine;

/// <summary>A set of objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name, int index)
    {
        Name = name;
        Index = index;
        Roots = new ChildList(this);
    }

    public string Name { get; }

    /// <summary>The index in the list given to <see cref="Scenes.Define"/>; -1 for a scene that was created empty.</summary>
    public int Index { get; }

    public bool IsLoaded { get; internal set; }

    public ChildList Roots { get; }

    public T Add<T>(T root) where T : SceneObject
    {
        Roots.Add(root);
        return root;
    }
}
