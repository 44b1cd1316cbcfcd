namespace Nimbara.Game.Tests.Core;

public sealed class SceneUtilityTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void FindsAGrandchildBeforeALaterChild()
    {
        var below = new SceneObject("mask");
        var root = new SceneObject("mask") { Children = { new SceneObject("a") { Children = { below } }, new SceneObject("mask") } };

        Assert.Same(below, root.FindChildObjectWithName("mask"));
        Assert.Null(root.FindChildObjectWithName("missing"));

        root.SetLayer(3, includingChildren: true);
        Assert.Equal(3, below.Layer);
    }

    [Fact]
    public void APoolKeepsNoMoreThanItShould()
    {
        var made = 0;
        var thrownAway = new List<int>();
        var pool = new ObjectPool<int>(5, 3, () => made++, thrownAway.Add);
        Assert.Equal(3, made);

        pool.Release(10);
        Assert.Equal([10], thrownAway);
        Assert.Equal([0, 1, 2, 3], [pool.Get(), pool.Get(), pool.Get(), pool.Get()]);

        pool.Release(11);
        pool.Dispose();
        Assert.Equal([10, 11], thrownAway);
        Assert.Throws<ArgumentNullException>("constructor", () => new ObjectPool<int>(0, 0, null!, null!));
    }

    [Fact]
    public void DarkensWithoutFallingBelowBlack() =>
        Assert.Equal(new Color(0.8f, 0, 0.3f), GraphicsUtil.DarkenColor(new Color(1, 0.1f, 0.5f, 0.5f), 51));
}
