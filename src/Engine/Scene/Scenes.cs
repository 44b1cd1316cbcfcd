namespace Nimbara.Engine;

/// <summary>
/// Loads and unloads scenes. Requests are handled in order at the start of the next frame. Their tasks complete after the
/// hooks of the new objects, with null if a request failed.
/// </summary>
public static class Scenes
{
    private static SceneList List => Runtime.Current.Scenes;

    /// <summary>The scenes that can be loaded. The first one is what the program starts with.</summary>
    public static void Define(params SceneDefinition[] scenes) => List.Define(scenes);

    public static IReadOnlyList<Scene> Loaded => List.Loaded;

    /// <summary>Where <see cref="Spawn"/> adds objects.</summary>
    public static Scene Active
    {
        get => List.Active;
        set => List.Active = value;
    }

    /// <summary>A scene that is never unloaded. It is not among <see cref="Loaded"/>, and look-ups search it last.</summary>
    public static Scene Lasting => List.Lasting;

    public static Scene? Find(string name) => List.Find(name);

    /// <summary>Loads a scene in addition to the others.</summary>
    public static Task<Scene?> Load(string name) => List.Load(name);

    /// <summary>Loads a scene in place of all others.</summary>
    public static Task<Scene?> LoadAlone(int index) => List.LoadAlone(index);

    public static Task Unload(string name) => List.Unload(name);

    public static Scene CreateEmpty(string name) => List.CreateEmpty(name);

    /// <summary>Adds an object to the <see cref="Active"/> scene.</summary>
    public static T Spawn<T>(T root) where T : SceneObject => Active.Add(root);

    /// <summary>The first component of the type in all loaded scenes, in tree order.</summary>
    public static T? Get<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in List.Searched)
        {
            foreach (var root in scene.Roots)
            {
                if (root.GetInChildren<T>(includeInactive) is { } found)
                    return found;
            }
        }

        return null;
    }

    public static List<T> GetAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in List.Searched)
        {
            foreach (var root in scene.Roots)
                root.Collect(found, includeInactive);
        }

        return found;
    }

    public static SceneObject? FindObject(string name) => FindObject(candidate => candidate.Name == name);

    public static SceneObject? FindObject(Func<SceneObject, bool> match)
    {
        foreach (var scene in List.Searched)
        {
            foreach (var root in scene.Roots)
            {
                if (root.Find(match) is { } found)
                    return found;
            }
        }

        return null;
    }
}
