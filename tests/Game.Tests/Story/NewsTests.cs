namespace Nimbara.Game.Tests.Story;

public sealed class NewsTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    private HeadlessPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStoryIsShownWithPictureAndTextAndRememberedOnce()
    {
        new NewsPopupController(Kites()).Bind();
        Player.Until(() => Player.Read().Contains("The kite festival", StringComparison.Ordinal));
        Assert.True(Player.Sees("Saturday, on the quay"));
        Player.Until(static () => Scenes.Get<NewsPopupView>()!.NewsImage is { Enabled: true, Element: { Width: > 900, Height: > 400 } });
        Player.Tap("To the map");
        Player.Until(() => Scenes.Get<GameModeManager>()!.CurrentGameMode == GameMode.MAP && !Player.Sees("To the map"));
        Assert.NotNull(LocalSettingsManager.Instance!.News.NewsState["kites"]);
    }

    [Theory]
    [InlineData(PlacementOption.LEVEL, "five", false)]
    [InlineData(PlacementOption.LEVEL, "1", true)]
    [InlineData(PlacementOption.MISSION, "C001_M02", true)]
    [InlineData(PlacementOption.MISSION, "C001_M05", false)]
    public void AStoryWaitsForItsMoment(PlacementOption placement, string parameter, bool isShown)
    {
        var item = Kites();
        (item.PlacementOption, item.PlacementParameter) = (placement, parameter);
        new NewsPopupController(item).Bind();
        Player.Pass(0.5);
        Assert.Equal(isShown, Player.Sees("To the map"));
    }

    [Fact]
    public void ALevelStoryIsShownWhenTheLevelIsReached()
    {
        var item = Kites();
        (item.PlacementOption, item.PlacementParameter) = (PlacementOption.LEVEL, "5");
        new NewsPopupController(item).Bind();
        EventManager.TriggerEvent(new LevelUpEvent(4, null));
        Player.Pass(0.5);
        Assert.False(Player.Sees("To the map"));
        EventManager.TriggerEvent(new LevelUpEvent(5, null));
        Player.Until(() => Player.Sees("To the map"));
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("/usr/bin/yes")]
    [InlineData("")]
    public void OnlyTheWebIsOpened(string address)
    {
        var item = Kites();
        (item.ActionOption, item.OnActionUrl, item.ImageUrl, item.NewsUrl) = (ActionOption.URL, address, address, address);
        new NewsPopupController(item).Bind();
        Player.Until(() => Player.Sees("To the map"));
        Player.Tap("To the map");
        Player.Pass(0.5);
        Assert.Empty(Player.OpenedAddresses);
        Assert.True(Player.Sees("To the map"));
    }

    private static NewsItem Kites() => new()
    {
        Enabled = true, Id = "kites", ImageUrl = "shipped:art/news/kites.svg", NewsUrl = "shipped:documents/kite-festival.md",
        OptionalText = "Saturday, on the quay", ButtonText = "To the map", ActionOption = ActionOption.MAP,
    };
}
