using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Nimbara.Bench;

/// <summary>From nothing to the first picture, as a new process meets it: nothing is compiled or loaded yet.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1)]
[MemoryDiagnoser]
public class StartBenchmarks
{
    [Benchmark]
    public void Engine()
    {
        using var player = new HeadlessPlayer();
        Scenes.Spawn(new BusyScreen(elements: 300, movers: 0).Root);
        player.Frame();
        player.SavePicture(Path.Combine(player.DataFolder, "first.png"));
    }

    [Benchmark]
    public void Game()
    {
        using var player = new HeadlessPlayer();
        NimbaraGame.Start(new Drennic.Cloud.LocalCloud());
        player.Until(() => player.Read().Length > 0);
        player.SavePicture(Path.Combine(player.DataFolder, "first.png"));
    }
}
