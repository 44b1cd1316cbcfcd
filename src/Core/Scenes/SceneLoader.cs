namespace Trelvane.Core.SceneManagement;

/// <summary>Changes between the states of the game, and restarts it.</summary>
public sealed class SceneLoader : Singleton<SceneLoader>
{
    private const string LogTag = "<color=#00FF00>[Trelvane.Core]</color>";
    private const string EmptySceneName = "Empty Scene";

    private readonly List<string> loadedScenes = [];
    private List<Task> currentLoads = [];
    private string? loadingScene;

    /// <summary>Loads what the context lacks and unloads what an earlier one loaded beyond it.</summary>
    public void LoadSceneContext(SceneContext? context)
    {
        List<Task> loads = currentLoads = [];
        HideLoadingScene();
        if (context is null)
            return;

        Log.Info($"{LogTag}: Start loading scene context {context.Name}");
        List<string> needed = [.. context.DependentScenes, context.MainScene];
        foreach (var scene in loadedScenes.Except(needed).ToArray())
        {
            Scenes.Unload(scene);
            loadedScenes.Remove(scene);
        }

        if (context.LoadingScene is { } name)
        {
            loadingScene = name;
            loads.Add(Scenes.Load(name));
        }

        foreach (var scene in needed.Except(loadedScenes).ToArray())
        {
            loads.Add(Scenes.Load(scene));
            loadedScenes.Add(scene);
        }

        if (context.WaitForLoadCompleteEvent)
            EventManager.SubscribeOnce<SceneLoadCompleteEvent>(_ => OnSceneLoadComplete(loads));
        else
            FinishWhenLoaded(loads);
    }

    private async void FinishWhenLoaded(List<Task> loads)
    {
        foreach (var load in loads)
            await load;
        // Another context may have been asked for meanwhile.
        if (!this.Exists() || currentLoads != loads)
            return;
        Log.Info($"{LogTag}: Scene loading complete.");
        HideLoadingScene();
    }

    private void OnSceneLoadComplete(List<Task> loads)
    {
        if (currentLoads != loads)
            return;
        if (!loads.TrueForAll(static load => load.IsCompleted))
            Log.Error($"{LogTag}: Scene load complete event is occurring before all scenes have loaded.");
        HideLoadingScene();
    }

    private void HideLoadingScene()
    {
        if (loadingScene is not null)
            Scenes.Unload(loadingScene);
        loadingScene = null;
    }

    /// <summary>Starts the game anew from a scene, as if the program had just begun. The work goes on over later frames.</summary>
    public static async void ResetApplication(int sceneIndex)
    {
        // The empty scene is there exactly as long as a restart is under way.
        if (Scenes.Find(EmptySceneName) is not null)
            return;
        EventManager.ClearAllEvents();
        Log.Info($"Reset Application - Bootstapping with scene [{sceneIndex}]");

        var others = Scenes.Loaded.Select(static scene => scene.Name).ToArray();
        Scenes.CreateEmpty(EmptySceneName);
        foreach (var unload in others.Select(Scenes.Unload).ToArray())
            await unload;
        // What still ran meanwhile may have subscribed again.
        EventManager.ClearAllEvents();
        await Scenes.LoadAlone(sceneIndex);
    }
}
