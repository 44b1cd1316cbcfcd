namespace Nimbara.Game.Tests.Maps;

public sealed class LostPlayerTests
{
    [Fact]
    public void IsToldOnceWhatIsMissingAndFindsBack()
    {
        using var game = GameHarness.Playing();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        game.Player.SetFocus(false);
        game.Player.Phone.Location.IsSwitchedOn = false;
        game.Player.SetFocus(true);
        game.Player.Until(() => Scenes.Find(SceneNames.Main) is null && game.Player.Read().Contains("ocation"), 30);

        game.Player.SetFocus(false);
        game.Player.Phone.Location.IsSwitchedOn = true;
        game.Player.SetFocus(true);
        game.EnterMainScene();

        Assert.Equal(51.5, Scenes.Get<Map>(includeInactive: true)!.Center.Latitude, 3);
    }

    /// <summary>The phone's panel opens without taking the focus from the game.</summary>
    [Fact]
    public void IsAskedAgainWhenTheGameMayNoLongerKnow()
    {
        using var game = GameHarness.Playing();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        game.Player.PressKey(Key.F1);
        game.Player.Tap(Permissions.FineLocation);
        Assert.False(Device.Permissions.Has(Permissions.FineLocation));
        game.Player.Tap("Done");

        game.Player.Until(() => Scenes.Find(SceneNames.Main) is null && game.Player.Sees("Continue"), 30);
    }
}
