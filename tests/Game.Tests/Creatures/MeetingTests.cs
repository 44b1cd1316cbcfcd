namespace Nimbara.Game.Tests.Creatures;

/// <summary>From the first anomaly to "Say hello".</summary>
public sealed class MeetingTests : IDisposable
{
    private const CreatureType Species = CreatureType.BUBBLEBACK;

    private readonly GameHarness game = GameHarness.Playing();

    private HeadlessPlayer Player => game.Player;

    private static CreaturesState State => GameStateManager.Instance!.CreaturesState;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AGiantComesToThePlayerAndIsMet()
    {
        var creature = Reward(Species);
        Assert.Equal(GameMode.MAP, Scenes.Get<GameModeManager>()!.CurrentGameMode);
        Assert.True(creature.IsCreatureInRadius);
        Player.Pass(20);
        Assert.Equal([creature], Seen());

        Tap(creature);
        Player.Until(() => Player.Sees("Anomaly"));
        Player.Tap("Reach out");
        Player.Until(() => Player.Sees("Anomaly found"));

        // Let go too early, and it has to be held again.
        Hold(1);
        Assert.False(State.IsCreatureUnlocked(Species));
        Hold(4);
        Player.Until(() => Player.Sees("Say hello"));
        Player.Tap("Say hello");
        Player.Until(() => Scenes.Find(SceneNames.CreatureUnlock) is null);

        Assert.True(State.IsCreatureUnlocked(Species));
        Assert.False(State.GetCreatureRevealing(Species));
        Player.Until(() => creature.VisibilityState is CreatureVisibilityState.UNLOCKED);
        Player.Until(() => Player.Sees("Field guide") && Player.Sees("Settings"));
        Player.Until(static () => !Sounds.IsPlaying("music-reveal"));
        Assert.NotEqual([creature], Seen());

        static IEnumerable<CreatureController> Seen() =>
            CreatureManager.Instance!.SpawnedCreatures.Values.Where(static creature => creature.View is { Owner.IsActiveInScene: true });
    }

    [Fact]
    public void ASecondGiantComesThoughTheFirstStillWaits() =>
        Assert.All(new[] { Reward(Species), Reward(CreatureType.ORCA) }, static creature => Assert.True(creature is { VisibilityState: CreatureVisibilityState.DISCOVERED, View.IsCreatureInstanceUnlockable: true }));

    [Fact]
    public void AWaitingGiantStaysMarkedWhenThePlayerLooksAway()
    {
        var creature = Reward(Species);
        Tap(creature);
        Player.Until(() => Player.Sees("Anomaly"));
        EventManager.TriggerEvent(new InputDeselectEvent());
        Player.Frame();
        Assert.Contains(Scenes.GetAll<CreatureInfoUIMarkerView>(), marker => marker.Creature == creature.View);
    }

    [Fact]
    public void TheMarkerOfAGiantLeadsToIt()
    {
        var creature = Reward(Species);
        Player.Tap(Scenes.GetAll<CreatureInfoUIMarkerView>().Find(marker => marker.Creature == creature.View)!.VisibleUIElement);
        Player.Until(() => Player.Sees("Anomaly"));
    }

    [Fact]
    public void AKnownGiantIsMarkedWhileItsCardIsOpen()
    {
        var creature = Reward(Species);
        creature.VisibilityState = CreatureVisibilityState.UNLOCKED;
        Assert.False(IsMarked());
        foreach (var open in (Action[])[() => Tap(creature), () => EventManager.TriggerEvent(new MapCreatureSelectedEvent(creature))])
        {
            open();
            Player.Until(() => Player.Sees(creature.Name));
            Assert.True(IsMarked());
            Player.PressKey(Key.Escape);
            Player.Frame();
            Assert.False(IsMarked());
        }

        bool IsMarked() => Scenes.GetAll<CreatureInfoUIMarkerView>().Exists(marker => marker.Creature == creature.View);
    }

    private CreatureController Reward(CreatureType species)
    {
        GameStateManager.Instance!.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_CREATURE_SELECT);
        EventManager.TriggerEvent(new CreatureUnlockEvent(species, "test"));
        CreatureController? creature = null;
        Player.Until(() => CreatureManager.Instance!.SpawnedCreatures.TryGetValue(new CreatureGUID(0, species, 0), out creature));
        Player.Pass(1);
        return creature!;
    }

    private void Tap(CreatureController creature)
    {
        var seen = Camera.Main!.ToScreen(creature.View.Owner.Position);
        Player.Tap(new Vector2(seen.X, seen.Y) / Canvas.Scale);
    }

    private void Hold(double seconds)
    {
        var button = Canvas.PlaceOnScreen(Scenes.Get<HoldButton>()!.Element);
        Player.Press(button.Center / Canvas.Scale);
        Player.Pass(seconds);
        Player.Release();
    }
}
