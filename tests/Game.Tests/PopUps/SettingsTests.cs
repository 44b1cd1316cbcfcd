namespace Nimbara.Game.Tests.PopUps;

/// <summary>The settings as a player uses them, from the button beside the map.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    public SettingsTests() => Player.Tap("Map");

    private HeadlessPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    private static bool IsOn(string row) => ((ToggleRow)Scenes.FindObject(row)!).Toggle.IsOn;

    private void Go(params ReadOnlySpan<string> taps)
    {
        foreach (var tap in taps)
        {
            Player.Tap(tap);
            Player.Pass(0.6);
        }
    }

    private void Write(string over, string text)
    {
        Player.Tap(over);
        Player.PressKey(Key.A, Key.Command);
        Player.Type(text);
    }

    [Fact]
    public void EscapeClosesOnlyWhatLiesOnTop()
    {
        Go("Settings");
        Player.Drag(Player.Find("Preferences")!, Player.Find("Sign In")!);
        Player.Pass(1);
        Go("Terms of service");
        Assert.True(Player.Sees("Terms of Service"));
        Player.PressKey(Key.Escape);
        Player.Pass(0.6);
        Assert.True(!Player.Sees("Terms of Service") && Player.Sees("Preferences"));
        Player.PressKey(Key.Escape);
        Player.Pass(0.6);
        Assert.False(Player.Sees("Preferences"));
    }

    [Fact]
    public void SwitchesAreKeptWhenTheGameStartsAgain()
    {
        Go("Settings", "Preferences");
        Assert.True(IsOn("Energy is full"));
        Go("Energy is full", "Battery saver", "Swap up and down");
        Assert.Equal(45, App.FramesPerSecond);

        SceneLoader.ResetApplication(0);
        Player.Until(static () => Scenes.Find(SceneNames.Main) is null);
        game.EnterMainScene();
        Player.Tap("Map");
        var kept = LocalSettingsManager.Instance!;
        Assert.False(kept.Notifications.EnergyReplenished);
        Assert.True(kept.Notifications.ChestReady && kept.Performance.IsBatterySaverEnabled);
        Assert.True(kept.PlayerControls is { IsVerticalDroneControlReversed: true, IsHorizontalDroneControlReversed: false });
        Go("Settings", "Preferences");
        Assert.False(IsOn("Energy is full"));
        Assert.True(IsOn("Battery saver"));
    }

    [Fact]
    public void NotificationsNeedThePhonesConsent()
    {
        // It is asked for when the game starts, and again when the player wants them after all.
        Player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Denied);
        SceneLoader.ResetApplication(0);
        Player.Until(() => Player.Phone.Permissions.Asked is not null);
        Player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Denied);
        game.EnterMainScene();
        Player.Tap("Map");

        Go("Settings", "Preferences", "Notifications");
        Assert.Equal(Permissions.PostNotifications, Player.Phone.Permissions.Asked);
        Assert.False(LocalSettingsManager.Instance!.Notifications.Enabled);

        Player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.DeniedForGood);
        Player.Frame();
        Assert.False(IsOn("Notifications"));
        Assert.False(Player.Sees("Open settings"));

        // The player leaves for the phone's settings, and comes back.
        Player.SetFocus(false);
        Player.SetFocus(true);
        Assert.True(Player.Sees("Open settings"));
        Player.SetFocus(false);
        Player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Granted);
        Player.SetFocus(true);
        Assert.False(Player.Sees("Open settings"));

        Go("Notifications");
        Assert.True(LocalSettingsManager.Instance!.Notifications.Enabled);
        Assert.True(NotificationService.Instance!.Initialized);
    }

    [Fact]
    public void ANameCountsAsItWasChecked()
    {
        Go("Settings", "Change", "Agent Name");
        Player.Type("Captain Damn");
        Player.PressKey(Key.Enter);
        Player.Pass(0.6);
        Assert.True(Player.Sees("Invalid name!"));

        Player.Tap("What shall we call you?");
        Player.Frame();
        Player.PressKey(Key.A, Key.Command);
        Player.Type(" <b>Fog</b> ");
        Player.Tap("That’s me");
        Player.Type("horn");
        Player.Until(() => !Player.Sees("That’s me"));
        Assert.Equal("<b>Fog</b>", GameStateManager.Instance!.PlayerOptions.PlayerName);
        Assert.True(Player.Sees("<b>Fog</b>"));
    }

    [Fact]
    public void ANameIsNotTakenWhileNobodyCanCheckIt()
    {
        Go("Settings", "Change", "Agent Name");
        Player.Type("Fog");
        Player.Phone.Servers = ServerState.Failing;
        Go("That’s me");
        Assert.True(Player.Sees("Nobody answers. Try again in a moment."));

        Player.Phone.Servers = ServerState.Answering;
        Go("That’s me");
        Assert.Equal("Fog", GameStateManager.Instance!.PlayerOptions.PlayerName);
    }

    [Fact]
    public void OnlyTheWordDeletesEverything()
    {
        GameStateManager.Instance!.PlayerOptions.PlayerName = "Old hand";
        Player.Wait(GameStateManager.Instance.PlayerOptions.Save());
        Go("Settings", "Start from scratch", "delete");
        Player.Type("delete ");
        Go("Delete everything");
        Assert.True(Player.Sees("Start from scratch?"));

        Write("delete ", "Delete");
        Player.Tap("Delete everything");
        Player.Until(static () => Scenes.Find(SceneNames.Main) is null);
        game.EnterMainScene();
        Assert.StartsWith("New Recruit", GameStateManager.Instance!.PlayerOptions.PlayerName);
    }

    [Fact]
    public void TheTextAskedForLastIsShown()
    {
        Go("Settings");
        var reader = Scenes.GetAll<PrivacyAndToSPopup>(includeInactive: true)[^1];
        reader.ShowContent(0);
        reader.ShowContent(1);
        Player.Until(() => Player.Read().Contains("Welcome to the weather office."));
        Assert.True(Player.Sees("Terms of Service"));
        Assert.DoesNotContain("stays on this device", Player.Read());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverIsUnhappyIsLedToHelpWhereThereIsAny(bool isThereHelp)
    {
        HelpDeskManager.ENABLED = isThereHelp;
        Go("Settings", "How do you like it?", "No");
        Assert.Equal(isThereHelp, Player.Sees("Talk to us"));
        Assert.False(Player.Sees("Yes"));
        Go("Close");
        Assert.False(Player.Sees("How are we doing?"));
        HelpDeskManager.ENABLED = false;
    }
}
