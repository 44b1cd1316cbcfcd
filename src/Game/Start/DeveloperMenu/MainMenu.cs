namespace Nimbara.Menu;

public enum MenuId
{
    UNDEFINED = 0,
    MAIN = 1,
    EXTRAS = 2,
    SNAPSHOTS = 3,
}

/// <summary>Where developers begin when <c>StartAtMainMenu</c> is set: leads into the game, or into one of its views alone.</summary>
public sealed class MainMenu : Component
{
    public required SceneContext MainSceneContext { get; init; }

    public SceneContext? ArContext { get; init; }

    public SceneContext? DroneViewContext { get; init; }

    public Dictionary<MenuId, SceneObject> MenuCanvases { get; } = [];

    public void ContinueGame() => LoadContext(MainSceneContext);

    public void NewGame() => LoadContext(MainSceneContext);

    public void LoadARContext() => LoadView(ArContext, static () => EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.AR)));

    /// <summary>The drone needs a giant to visit, so one is asked to come by.</summary>
    public void LoadDroneViewContext() => LoadView(DroneViewContext, static () =>
    {
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        EventManager.TriggerEvent(new SpawnCreatureInPlayerRadiusEvent(CreatureType.JELLY, spawnCallback: SendDrone));
    });

    public void GoToMainMenu() => ShowMenu(MenuId.MAIN);

    public void GoToExtrasMenu() => ShowMenu(MenuId.EXTRAS);

    public void GoToSnapshotsMenu() => ShowMenu(MenuId.SNAPSHOTS);

    public void ShowMenu(MenuId shown)
    {
        foreach (var (id, menu) in MenuCanvases)
            menu.Active = id == shown;
    }

    protected override void OnStarted() => GoToMainMenu();

    private static void LoadContext(SceneContext context) => SceneLoader.Instance!.LoadSceneContext(context);

    private static void LoadView(SceneContext? context, Action show)
    {
        if (context is null)
            return;
        EventManager.SubscribeOnce<MapInitializedEvent>(_ => show());
        LoadContext(context);
    }

    private static void SendDrone(CreatureController creature)
    {
        EventManager.TriggerEvent(new MapCreatureSelectedEvent(creature, forceSelection: true));
        Scenes.Get<CreatureInfoView>()?.DroneViewButtonBehaviour();
    }
}
