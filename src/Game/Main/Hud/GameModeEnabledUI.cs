namespace Nimbara.UI.Util;

/// <summary>Shows and hides parts of the screen when the game changes its mode.</summary>
public sealed class GameModeEnabledUI(params GameModeUI[] gameModes) : Component
{
    /// <summary>The mode may have changed while this was hidden.</summary>
    protected override void OnEnabled()
    {
        EventManager.SubscribeEventListener<CoreChangeGameModeEvent>(OnChangeGameMode);
        if (GameManager.IsCoreInitialized && Scenes.Get<GameModeManager>() is { } modes)
            Show(modes.CurrentGameMode);
    }

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<CoreChangeGameModeEvent>(OnChangeGameMode);

    private void OnChangeGameMode(CoreChangeGameModeEvent e) => Show(e.GameMode);

    private void Show(GameMode current)
    {
        foreach (var mode in gameModes.Where(mode => mode.GameMode == current))
        {
            Switch(mode.EnabledObjects, true, nameof(GameModeUI.EnabledObjects));
            Switch(mode.DisabledObjects, false, nameof(GameModeUI.DisabledObjects));
        }
    }

    private static void Switch(List<SceneObject> objects, bool active, string list)
    {
        for (var missing = objects.RemoveAll(static target => !target.Exists()); missing > 0; missing--)
            Log.Error($"GameModeEnabledUI null entry detected in {list} list");
        foreach (var target in objects)
            target.Active = active;
    }
}
