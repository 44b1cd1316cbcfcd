using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Nimbara.Bench.Saves;

/// <summary>
/// The time on the main thread to save all records of an advanced game, which should be less than 2 ms. They are written
/// on another thread.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 10, iterationCount: 100)]
[MemoryDiagnoser]
public class SaveBenchmarks
{
    private AdvancedGame game = null!;

    [GlobalSetup]
    public void Play()
    {
        game = new AdvancedGame();
        game.Fill(1);
    }

    [Benchmark]
    public void BeginToSaveAll()
    {
        _ = game.Manager.SaveAll();
        game.Frame();
    }

    [IterationCleanup]
    public void Write() => game.Store.WhenSaved().Wait();

    [GlobalCleanup]
    public void End() => game.Dispose();
}
