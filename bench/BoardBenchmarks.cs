using BenchmarkDotNet.Attributes;
using Nimbara.Game.Tests.Merge;

namespace Nimbara.Bench;

/// <summary>
/// The board in the middle of a game. A merge with all its consequences should take less than 1 ms, and catching up on a
/// month of absence less than 50 ms.
/// </summary>
[MemoryDiagnoser]
public class BoardBenchmarks
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-bench-");
    private BoardGame game = null!;
    private DateTimeOffset left;

    [GlobalSetup(Target = nameof(Merge))]
    public void Play()
    {
        game = new BoardGame();
        game.State.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_MERGE_REWARDS);
        game.State.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_MERGE_ITEM_BUBBLES);
        game.TellStory();
        new SensiblePlayer(game).Play(TimeSpan.FromMinutes(20));
        foreach (var tile in game.Grid.Tiles)
            tile.UpdateTileStatus(TileStatus.DEFAULT);
    }

    [GlobalSetup(Targets = [nameof(OpenAtOnce), nameof(OpenAfterAMonth)])]
    public void Leave()
    {
        game = new BoardGame(new HeadlessOptions { DataFolder = dataFolder.FullName });
        game.ClearBoard();
        foreach (var tile in game.Grid.Tiles)
            game.Put("tea_1", tile.GridPosition.X, tile.GridPosition.Y);
        // Items that change over time.
        foreach (var (x, item) in new[] { "nest_3", "nest_4", "toolbox_5", "galley_4", "loft_3", "chest_1", "nest_3" }.Index())
        {
            var tile = game.Put(item, x, 4);
            game.Tap(tile);
            game.Tap(tile);
            game.Put("bake_4", x, 8, state: new ItemState { IsBubble = true });
        }

        game.Wallet.SpendCurrency(CurrencyType.ENERGY, 90, "", "", false);
        left = new DateTimeOffset(Clock.UtcNow);
        game.Dispose();
    }

    [GlobalCleanup(Target = nameof(Merge))]
    public void Close() => game.Dispose();

    [GlobalCleanup(Targets = [nameof(OpenAtOnce), nameof(OpenAfterAMonth)])]
    public void Forget() => dataFolder.Delete(recursive: true);

    /// <summary>Merges two items, including rewards, tasks, discovery, the wallet, and the frame that saves everything.</summary>
    [Benchmark]
    public void Merge()
    {
        game.Drag(game.Put("tea_3", 2, 2), game.Put("tea_3", 3, 3));
        game.Grid.Tiles[3, 3].Item.Clear(resetStartPosition: true);
        game.Player.Frame();
    }

    [Benchmark(Baseline = true)]
    public void OpenAtOnce() => Open(TimeSpan.Zero);

    [Benchmark]
    public void OpenAfterAMonth() => Open(TimeSpan.FromDays(30));

    private void Open(TimeSpan absence)
    {
        // Each run needs its own copy, because it saves its changes.
        var copy = Directory.CreateTempSubdirectory("nimbara-bench-");
        Directory.CreateDirectory(Path.Combine(copy.FullName, "State"));
        foreach (var record in Directory.GetFiles(Path.Combine(dataFolder.FullName, "State")))
            File.Copy(record, Path.Combine(copy.FullName, "State", Path.GetFileName(record)));
        using (var opened = new BoardGame(new HeadlessOptions { DataFolder = copy.FullName, Start = left + absence }))
            opened.Player.Frame();
        copy.Delete(recursive: true);
    }
}
