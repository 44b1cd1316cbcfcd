using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Nimbara.Bench;

/// <summary>The start in a new process, with nothing compiled or loaded yet.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1)]
[MemoryDiagnoser]
public class StartBenchmarks
{
    [Benchmark]
    public void EngineToItsFirstPicture()
    {
        using var player = new HeadlessPlayer();
        Scenes.Spawn(new BusyScreen(elements: 300, movers: 0).Root);
        player.Frame();
        player.SavePicture(Path.Combine(player.DataFolder, "first.png"));
    }

    [Benchmark]
    public void GameToItsFirstPicture() => Start(static player => player.Read().Length > 0);

    [Benchmark]
    public void GameToTheGreetingOfANewPlayer() => Start(static player => player.Sees("Start playing"));

    private static void Start(Func<HeadlessPlayer, bool> shows)
    {
        using var player = new HeadlessPlayer();
        player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        NimbaraGame.Start(new LocalCloud());
        player.Until(() => shows(player));
        player.SavePicture(Path.Combine(player.DataFolder, "first.png"));
    }
}
