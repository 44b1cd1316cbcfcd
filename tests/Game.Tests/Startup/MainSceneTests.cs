namespace Nimbara.Game.Tests.Startup;

public sealed class MainSceneTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();
    private readonly List<string> heard = [];

    private HeadlessPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void OneGameModeIsSeenAtATimeAndOnlySomeFeelSeveralFingers()
    {
        EventManager.SubscribeEventListener<PoiMapShownEvent>(e => heard.Add($"map {e.IsStartingGameMode}"));
        foreach (var (mode, severalFingers) in new[] { (GameMode.MERGE, false), (GameMode.MAP, true), (GameMode.AR, false), (GameMode.DRONE, true) })
        {
            new GameModeEventTrigger(mode).TriggerEvent();
            Assert.Equal(mode, Assert.Single(Scenes.GetAll<GameModeView>()).GameMode);
            Assert.Equal(severalFingers, Pointer.MultiTouch);
        }

        Assert.Equal(["map False"], heard);
    }

    [Fact]
    public void TheWorldFeelsOnlyDragsThatBeginOnIt()
    {
        new GameModeEventTrigger(GameMode.MAP).TriggerEvent();
        Player.Frame();
        var map = (Element)Scenes.Get<GameModeView>()!.Owner;
        InputManager.OnDrag += OnDrag;
        Player.Drag((Element)Scenes.FindObject("Settings")!, map);
        Assert.Empty(heard);
        Player.Drag(new Vector2(540, 1600), new Vector2(540, 1200));
        Assert.NotEmpty(heard);
        InputManager.OnDrag -= OnDrag;

        void OnDrag(Vector3 to, Vector3 from) => heard.Add("drag");
    }

    [Fact]
    public void TheMapIsUnlockedOnceFramesRunSmoothly()
    {
        EventManager.SubscribeEventListener<LockOrbitZoomFeatureEvent>(e => heard.Add($"locked {e.LockZoomFeature}"));
        Player.Pass(0.7);
        Assert.Empty(heard);
        Player.Pass(0.7);
        Assert.Equal(["locked False"], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheIntroEndsByItselfOrIsSkippedAndTellsItOnce(bool isSkipped)
    {
        Assets.AddTemplate("intro", static () => new Element("Clip") { Margin = 0, Components = { new Label("Long ago"), new Clip { Duration = 3 } } });
        EventManager.TriggerEvent(new CoreShowIntroVideoEvent("intro", () => heard.Add("over")));
        Player.Until(() => Player.Sees("Long ago"));
        Assert.True(Sounds.IsMuted);
        if (isSkipped)
            Player.Tap("Skip");
        Player.Pass(isSkipped ? 0.1 : 3.1);

        Assert.Equal(["over"], heard);
        Assert.False(Sounds.IsMuted);
        Assert.False(Player.Sees("Long ago") || Player.Sees("Skip"));
        Player.Pass(5);
        Assert.Single(heard);
    }

    [Fact]
    public void TheIntroShowsNothingBeforeItsTime()
    {
        EventManager.TriggerEvent(new CoreShowIntroVideoEvent(IntroClip.Key, null));
        Player.Until(() => Player.Sees("Stars"));
        Assert.DoesNotContain("weather", Player.Read());
        Player.Until(() => Player.Sees("They say it is only weather."));
        Assert.False(Player.Sees("But weather does not hum."));
    }

    [Fact]
    public void ButtonsThatWereHiddenKnowWhereThePlayerIsWhenTheyComeBack()
    {
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        Player.Frame(2);
        Assert.True(Player.Sees("Settings"));

        EventManager.TriggerEvent(new CoreSetExtraButtonsVisibleEvent(false));
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
        EventManager.TriggerEvent(new CoreSetExtraButtonsVisibleEvent(true));
        Player.Frame(2);

        Assert.False(Player.Sees("Settings"));
    }
}
