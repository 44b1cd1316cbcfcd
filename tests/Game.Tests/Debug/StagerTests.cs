namespace Nimbara.Game.Tests.Debug;

public sealed class StagerTests
{
    [Fact]
    public void AnySpeciesFliesOnAnyPathUntilAllAreRemoved()
    {
        using var game = GameHarness.Playing();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        game.Player.Pass(1);
        var stager = Scenes.Get<CreatureDebugSpawner>(includeInactive: true)!;
        stager.Owner.Active = true;
        game.Player.Frame();
        stager.CreatureSelectDropdown.Value = stager.CreatureSelectDropdown.Options.IndexOf("ORCA");
        stager.PathSelectDropdown.Value = 1;
        game.Player.Tap("Spawn");
        game.Player.Until(static () => Scenes.FindObject("Staged_ORCA")?.GetInChildren<CreatureView>() is { VisibilityState: CreatureVisibilityState.UNLOCKED });
        Assert.NotNull(Scenes.FindObject("Staged_ORCA")!.Find(stager.Paths[1].PathID));

        game.Player.Tap("Remove all");
        game.Player.Frame(2);
        Assert.Null(Scenes.FindObject("Staged_ORCA"));
    }
}
