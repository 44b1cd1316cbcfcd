namespace Trelvane.Core.SceneManagement;

/// <summary>Switches between the states of the game, and restarts it.</summary>
public class SceneLoader : Singleton<SceneLoader>
{
    private const string LogTag = "<color=#00FF00>[Trelvane.Core]</color>";
    private const string EmptySceneName = "Empty Scene";

    private readonly List<string> loadedScenes = [];
    private List<Task> currentLoads = [];
    private string? loadingScene;

    /// <summary>What the current context is loaded with, until it is complete.</summary>
    protected SceneContextDataEvent? SceneContextData { get; private set; }

    /// <summary>Loads the missing scenes of a context, and unloads those that only the previous one needed.</summary>
    public void LoadSceneContext(SceneContext? context, SceneContextDataEvent? sceneContextData = null)
    {
        List<Task> loads = currentLoads = [];
        HideLoadingScene();
        SceneContextData = sceneContextData;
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
        FinishWhenLoaded(loads, hidesLoadingScene: !context.WaitForLoadCompleteEvent);
    }

    /// <summary>Called when all scenes of a context are there. A loader of one's own can tell them what it was loaded with.</summary>
    protected virtual void LoadPayloadDataOnSceneLoad() => SceneContextData = null;

    private async void FinishWhenLoaded(List<Task> loads, bool hidesLoadingScene)
    {
        foreach (var load in loads)
            await load;
        // Another context may have been requested in the meantime.
        if (!this.Exists() || currentLoads != loads)
            return;
        LoadPayloadDataOnSceneLoad();
        Log.Info($"{LogTag}: Scene loading complete.");
        if (hidesLoadingScene)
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

    /// <summary>Restarts the game from a scene, as if the program had just been started. This takes several frames.</summary>
    public static async void ResetApplication(int sceneIndex)
    {
        // The empty scene only exists during a restart.
        if (Scenes.Find(EmptySceneName) is not null)
            return;
        EventManager.ClearAllEvents();
        Log.Info($"Reset Application - Bootstapping with scene [{sceneIndex}]");

        var others = Scenes.Loaded.Select(static scene => scene.Name).ToArray();
        Scenes.CreateEmpty(EmptySceneName);
        foreach (var unload in others.Select(Scenes.Unload).ToArray())
            await unload;
        // Components that were still running may have subscribed in the meantime.
        EventManager.ClearAllEvents();
        await Scenes.LoadAlone(sceneIndex);
    }
}
