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

    public void LoadARContext() => LoadContext(ArContext);

    public void LoadDroneViewContext() => LoadContext(DroneViewContext);

    public void GoToMainMenu() => ShowMenu(MenuId.MAIN);

    public void GoToExtrasMenu() => ShowMenu(MenuId.EXTRAS);

    public void GoToSnapshotsMenu() => ShowMenu(MenuId.SNAPSHOTS);

    public void ShowMenu(MenuId shown)
    {
        foreach (var (id, menu) in MenuCanvases)
            menu.Active = id == shown;
    }

    protected override void OnStarted() => GoToMainMenu();

    private static void LoadContext(SceneContext? context)
    {
        if (context is not null)
            SceneLoader.Instance!.LoadSceneContext(context);
    }
}
