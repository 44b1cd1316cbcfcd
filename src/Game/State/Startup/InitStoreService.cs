using System.Collections;

namespace Nimbara.Store;

/// <summary>Opens the store over the repositories of the loaded scenes, and reads the settings of this device.</summary>
public sealed class InitStoreService : GameInitStep
{
    protected override IEnumerator Run()
    {
        // After a restart, the game before this one may still be writing what is read here.
        yield return App.WhenDone();
        var store = new StoreService();
        var settings = new LocalSettingsManager();
        Scenes.Spawn(new SceneObject("StoreService") { Components = { store, settings } });
        store.Initialize(Scenes.GetAll<AStateRepository>());
        settings.Load();
        Log.Info($"{GameInitTag}: Store service initialized successfully");
        Status = StepStatus.COMPLETE;
        yield break;
    }
}
