namespace Nimbara.Game.Tests.State;

public sealed class StoreServiceTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WritesOnlyTheNewestVersionAfterTheOneUnderWay()
    {
        var repository = new ScriptedRepository { RepositoryType = RepositoryType.Local, WaitsForTest = true };
        var store = Open(repository);

        var first = store.BeginSave(new V1.Tutorial(), "Tutorial");
        player.Until(() => repository.Batches.Count == 1);
        var second = store.BeginSave(new V1.Tutorial(), "Tutorial");
        var other = store.BeginSave(new V1.Shop(), "Shop");
        var newest = new V1.Tutorial();
        var third = store.BeginSave(newest, "Tutorial");

        player.Wait(Task.WhenAll(first, second));
        Assert.False(third.IsCompleted || other.IsCompleted);

        repository.Write();
        player.Until(() => repository.Batches.Count == 2);
        repository.Write();
        player.Wait(Task.WhenAll(third, other));

        Assert.Equal([["Tutorial"], ["Tutorial", "Shop"]], repository.Batches.Select(batch => batch.Keys));
        Assert.Same(newest, repository["Tutorial"]);
    }

    [Fact]
    public void SavesWhatOnlyTheCloudRefuses()
    {
        var cloud = new ScriptedRepository { RepositoryType = RepositoryType.Remote, Failure = new IOException("no network") };
        var device = new ScriptedRepository { RepositoryType = RepositoryType.Local };
        var store = Open(cloud, device);

        player.Wait(store.BeginSave(new V1.Shop(), "Shop"));
        player.Wait(store.WhenSaved());
        Assert.NotNull(device["Shop"]);
        Assert.Equal(StoreOperation.OpState.Succeeded, store.Operation.State);

        device.Failure = new IOException("No space left on device");
        Assert.Throws<IOException>(() => player.Wait(store.BeginSave(new V1.Shop(), "Shop")));
        player.Wait(store.WhenSaved());
        Assert.Equal(StoreOperation.OpState.Failed, store.Operation.State);
        Assert.Contains(player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains("No space left on device"));

        device.Failure = null;
        player.Wait(store.BeginSave(new V1.Tutorial(), "Tutorial"));
        Assert.NotNull(device["Tutorial"]);
    }

    /// <summary>Another program may hold a record that is whole.</summary>
    [Theory]
    [InlineData(typeof(IOException), LoadOutcome.Failed)]
    [InlineData(typeof(EndOfStreamException), LoadOutcome.Damaged)]
    public void OnlyWhatCanBeOpenedIsDamaged(Type failure, LoadOutcome expected)
    {
        var store = Open(new ScriptedRepository { RepositoryType = RepositoryType.Local, Failure = (Exception)Activator.CreateInstance(failure)! });
        var loading = store.LoadWhenSaved<V1.Shop>("Shop");
        player.Wait(loading);
        Assert.Equal(expected, loading.Result.Outcome);
    }

    private static StoreService Open(params AStateRepository[] repositories)
    {
        var store = new StoreService();
        Scenes.Spawn(new SceneObject("StoreService") { Components = { store } });
        foreach (var repository in repositories)
            store.Owner.Add(repository);
        store.Initialize(repositories);
        return store;
    }
}
