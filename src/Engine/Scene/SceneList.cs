namespace Nimbara.Engine;

/// <summary>The scenes behind <see cref="Scenes"/>, and the requests for the next frame.</summary>
internal sealed class SceneList
{
    private readonly List<Scene> loaded = [];
    private readonly Queue<Action> requests = [];
    private SceneDefinition[] defined = [];

    public SceneList() => Active = CreateEmpty("");

    public IReadOnlyList<Scene> Loaded => loaded;

    public Scene Active { get; set; }

    public Scene Lasting { get; } = new("Lasting", -1) { IsLoaded = true };

    /// <summary>The scenes in which objects are looked up, in this order.</summary>
    public IEnumerable<Scene> Searched => loaded.Append(Lasting);

    public void Define(SceneDefinition[] scenes) => defined = scenes;

    public Scene? Find(string name)
    {
        foreach (var scene in loaded)
        {
            if (scene.Name == name)
                return scene;
        }

        return null;
    }

    public Scene CreateEmpty(string name)
    {
        var scene = new Scene(name, -1) { IsLoaded = true };
        loaded.Add(scene);
        return scene;
    }

    public Task<Scene?> Load(string name) => Request(() =>
    {
        var index = Array.FindIndex(defined, scene => scene.Name == name);
        if (index >= 0)
            return Open(Build(index));
        Log.Error($"There is no scene named \"{name}\".");
        return null;
    });

    public Task<Scene?> LoadAlone(int index) => Request(() =>
    {
        if (index < 0 || index >= defined.Length)
        {
            Log.Error($"There is no scene number {index}.");
            return null;
        }

        // Built before the others are removed: if that fails, they stay.
        var alone = Build(index);
        var others = loaded.ToArray();
        Active = alone;
        foreach (var scene in others)
            Remove(scene);
        return Open(alone);
    });

    public Task Unload(string name) => Request(() =>
    {
        if (Find(name) is { } scene)
            Remove(scene);
        else
            Log.Error($"Scene \"{name}\" cannot be unloaded: it is not loaded.");
        return null;
    });

    /// <summary>Destroys all objects, so that they can clean up static state.</summary>
    public void Clear()
    {
        foreach (var scene in loaded.ToArray())
            Remove(scene);
        Remove(Lasting);
    }

    /// <summary>Handles the requests from before this frame.</summary>
    public void Advance()
    {
        for (var due = requests.Count; due > 0; due--)
            requests.Dequeue()();
    }

    private Task<Scene?> Request(Func<Scene?> work)
    {
        var told = new TaskCompletionSource<Scene?>(TaskCreationOptions.RunContinuationsAsynchronously);
        requests.Enqueue(() =>
        {
            Scene? result = null;
            Guard.Run(() => result = work());
            told.SetResult(result);
        });
        return told.Task;
    }

    private Scene Build(int index)
    {
        var scene = new Scene(defined[index].Name, index);
        foreach (var root in defined[index].Build())
            scene.Roots.Attach(root);
        return scene;
    }

    private Scene Open(Scene scene)
    {
        scene.IsLoaded = true;
        loaded.Add(scene);
        Lifecycle.Refresh([.. scene.Roots]);
        return scene;
    }

    private void Remove(Scene scene)
    {
        loaded.Remove(scene);
        if (Active == scene)
            Active = loaded.Count > 0 ? loaded[0] : CreateEmpty("");
        scene.IsLoaded = false;
        // Hooks may still add objects. They never run, and are destroyed as well.
        while (scene.Roots.Count > 0)
            scene.Roots[0].DestroyNow();
    }
}
