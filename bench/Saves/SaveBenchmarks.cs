using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Nimbara.Bench.Saves;

/// <summary>
/// What the main thread pays in the frame in which an advanced game saves all its records: under 2 ms. The writing goes
/// on beside it.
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
