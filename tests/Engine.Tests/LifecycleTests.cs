namespace Nimbara.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];

    public void Dispose() => player.Dispose();

    [Fact]
    public void HooksRunInOrderAndCreatedAndEnabledBeforeAddingReturns()
    {
        var root = Scenes.Spawn(new SceneObject("root"));
        root.Children.Add(new SceneObject("a") { Components = { new Teller(told) }, Children = { new SceneObject("b") { Components = { new Teller(told) } } } });
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], told);

        told.Clear();
        player.Frame();
        Assert.Equal(["a started", "b started", "a update", "b update", "a late", "b late"], told);

        told.Clear();
        root.Destroy();
        Assert.False(root.Exists());
        Assert.Empty(told);
        player.Frame();
        Assert.Equal(["a update", "b update", "a late", "b late", "a disabled", "b disabled", "a destroyed", "b destroyed"], told);
    }

    [Fact]
    public void NothingRunsOnAnInactiveObject()
    {
        var sleeping = Scenes.Spawn(new SceneObject("a") { Active = false, Components = { new Teller(told) } });
        player.Frame();
        Assert.Empty(told);

        sleeping.Active = true;
        Assert.Equal(["a created", "a enabled"], told);
    }

    private sealed class Teller(List<string> told) : Component
    {
        protected override void OnCreated() => Tell("created");
        protected override void OnEnabled() => Tell("enabled");
        protected override void OnStarted() => Tell("started");
        protected override void OnUpdate() => Tell("update");
        protected override void OnLateUpdate() => Tell("late");
        protected override void OnDisabled() => Tell("disabled");
        protected override void OnDestroyed() => Tell("destroyed");
        private void Tell(string what) => told.Add($"{Owner.Name} {what}");
    }
}
