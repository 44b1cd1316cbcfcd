using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>
/// A frame with many objects, half of which move. An empty frame should take 5 µs, and frames must not allocate memory.
/// </summary>
[MemoryDiagnoser]
public class FrameBenchmarks
{
    private HeadlessPlayer player = null!;

    [Params(0, 100, 1000, 10000)]
    public int Objects { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        player = new HeadlessPlayer();
        var root = Scenes.Spawn(new SceneObject());
        for (var i = 0; i < Objects; i += 2)
            root.AddChild(new SceneObject { Components = { new Spin() } }).AddChild(new SceneObject());
        player.Frame();
    }

    [Benchmark]
    public void Frame() => player.Frame();

    [GlobalCleanup]
    public void End() => player.Dispose();

    private sealed class Spin : Component
    {
        protected override void OnUpdate() => Owner.LocalAngles = new(0, (float)Clock.Time * 90, 0);
    }
}
