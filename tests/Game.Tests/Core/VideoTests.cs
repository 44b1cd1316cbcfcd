namespace Nimbara.Game.Tests.Core;

public sealed class VideoTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly SceneObject screen = new() { Active = false };
    private readonly VideoPlayerUtil video = new();
    private readonly List<bool> ends = [];

    public VideoTests()
    {
        Assets.AddTemplate("Kites", () => new SceneObject("kites") { Components = { new Clip { Duration = 2 } } });
        Scenes.Spawn(screen);
        Scenes.Spawn(new SceneObject { Components = { video } });
        video.Play(screen, "Kites", ends.Add);
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void ShowsTheClipForItsTime()
    {
        player.Pass(1.8);
        Assert.True(screen.Active);
        Assert.NotNull(screen.Find("kites"));
        Assert.Empty(ends);

        player.Pass(0.3);
        Assert.False(screen.Active);
        Assert.Null(screen.Find("kites"));
        Assert.Equal([true], ends);
    }

    [Fact]
    public void ASkippedClipEndsOnceAndCountsAsUnseen()
    {
        video.Stop();
        video.Stop();
        Assert.Empty(ends);
        player.Pass(3);
        Assert.Equal([false], ends);
    }

    [Fact]
    public void AMissingClipEndsAtOnce()
    {
        video.Stop();
        player.Frame();
        video.Play(screen, "Nothing", ends.Add);
        player.Frame(3);
        Assert.Equal([false, false], ends);
        Assert.False(screen.Active);
    }

    [Fact]
    public void ASplashLeadsToItsScene()
    {
        Scenes.Define(new SceneDefinition("game", () => [new SceneObject("root")]));
        var splash = new SceneObject();
        Scenes.Spawn(new SceneObject { Components = { new SplashScene { VideoRef = "Kites", Screen = splash, SceneIndexToLoadOnComplete = 0 } }, Children = { splash } });

        player.Pass(1.9);
        Assert.Null(Scenes.Find("game"));
        player.Pass(0.3);
        Assert.Equal("game", Assert.Single(Scenes.Loaded).Name);
    }
}
