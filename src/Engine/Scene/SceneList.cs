namespace Nimbara.Engine;

/// <summary>The scenes of one run, and the requests that wait for the next frame.</summary>
internal sealed class SceneList
{
    private readonly List<Scene> loaded = [];
    private readonly Queue<Action> requests = [];
    private SceneDefinition[] defined = [];

    public SceneList()
    {
        Active = new Scene("", -1) { IsLoaded = true };
        loaded.Add(Active);
    }

    public IReadOnlyList<Scene> Loaded => loaded;

    public Scene Active { get; set; }

    public void Define(SceneDefinition[] scenes) => defined = scenes;

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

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
            return Build(index);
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

        foreach (var scene in loaded.ToArray())
            Remove(scene);
        var alone = Build(index);
        Active = alone;
        return alone;
    });

    public Task Unload(string name) => Request(() =>
    {
        if (Find(name) is { } scene)
            Remove(scene);
        else
            Log.Error($"Scene \"{name}\" cannot be unloaded: it is not loaded.");
        return null;
    });

    /// <summary>Does what was asked for before this frame.</summary>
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
            try
            {
                result = work();
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }

            told.SetResult(result);
        });
        return told.Task;
    }

    private Scene Build(int index)
    {
        var scene = new Scene(defined[index].Name, index);
        foreach (var root in defined[index].Build())
            scene.Roots.Attach(root);
        scene.IsLoaded = true;
        loaded.Add(scene);
        Lifecycle.Refresh([.. scene.Roots]);
        return scene;
    }

    private void Remove(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray())
            Lifecycle.DestroyNow(root);
        scene.IsLoaded = false;
        loaded.Remove(scene);
        if (Active != scene)
            return;
        Active = loaded.Count > 0 ? loaded[0] : CreateEmpty("");
    }
}
