using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Drennic.Cloud;

namespace Nimbara.Bench;

/// <summary>From the program's first line to the greeting of a new player, each time in a fresh process, without the window.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, iterationCount: 1, invocationCount: 1)]
public class StartupBenchmark
{
    [Benchmark]
    public void StartUntilGreeted()
    {
        using var player = new HeadlessPlayer();
        player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        NimbaraGame.Start(new LocalCloud());
        player.Until(() => player.Sees("Start playing"));
    }
}
