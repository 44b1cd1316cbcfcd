namespace Nimbara.Game.Tests.Core;

public sealed class SingletonTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void AStraySecondOneNeverTakesTheFirstOnesPlace()
    {
        var (first, second) = (new Lighthouse(), new Lighthouse());
        Spawn(first);
        Spawn(second);
        Assert.Same(first, Lighthouse.Instance);
        Assert.Contains(player.LogLines, line => line.Level == LogLevel.Error && line.Text.Contains("already exists"));

        second.Owner.Destroy();
        player.Frame();
        Assert.Same(first, Lighthouse.Instance);

        first.Owner.Destroy();
        Assert.Null(Lighthouse.Instance);
        var third = new Lighthouse();
        Spawn(third);
        player.Frame();
        Assert.Same(third, Lighthouse.Instance);
    }

    private static void Spawn(Component component) => Scenes.Spawn(new SceneObject { Components = { component } });

    private sealed class Lighthouse : Singleton<Lighthouse>;
}
