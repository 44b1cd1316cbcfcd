namespace Nimbara.Menu;

/// <summary>Three pages of buttons, drawn over the loading scene: that stays loaded until the game is up.</summary>
public static class MainMenuScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var menu = new MainMenu { MainSceneContext = SceneContexts.Game, ArContext = SceneContexts.Game, DroneViewContext = SceneContexts.Game };
        menu.MenuCanvases[MenuId.MAIN] = Page("Main menu",
            new PushButton("Continue") { Clicked = { menu.ContinueGame } },
            new PushButton("New game", ButtonTone.White) { Clicked = { menu.NewGame } },
            new PushButton("Extras", ButtonTone.White) { Clicked = { menu.GoToExtrasMenu } },
            new PushButton("Snapshots", ButtonTone.White) { Clicked = { menu.GoToSnapshotsMenu } });
        menu.MenuCanvases[MenuId.EXTRAS] = Page("Extras",
            new PushButton("AR view", ButtonTone.White) { Clicked = { menu.LoadARContext } },
            new PushButton("Drone view", ButtonTone.White) { Clicked = { menu.LoadDroneViewContext } },
            new PushButton("Back") { Clicked = { menu.GoToMainMenu } });
        menu.MenuCanvases[MenuId.SNAPSHOTS] = Page("Snapshots",
            new PushButton("Take a snapshot", ButtonTone.White) { Clicked = { TakeSnapshot } },
            new PushButton("Back") { Clicked = { menu.GoToMainMenu } });

        var root = new Element("Menus") { Components = { new Canvas { Order = Layers.Debug }, menu } };
        foreach (var page in menu.MenuCanvases.Values)
            root.Children.Add(page);
        yield return root;
    }

    private static void TakeSnapshot() => GameStateManager.Instance?.SaveSnapshot(simulatedGameplay: false);

    private static Panel Page(string title, params ReadOnlySpan<PushButton> buttons)
    {
        var page = new Panel(title)
        {
            Size = new(760, 0),
            Components = { new Column { Padding = new(56, 56, 56, 64), Spacing = 28, Stretch = true, FitHeight = true } },
            Children = { new Element { Components = { new Label(title) { Style = TextStyles.Panel, Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Height } } } },
        };
        foreach (var button in buttons)
            page.Children.Add(button);
        return page;
    }
}
