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
}
