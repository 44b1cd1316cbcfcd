using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>A frame with many tweens, half of them in sequences.</summary>
[MemoryDiagnoser]
public class TweenBenchmarks
{
    private HeadlessPlayer player = null!;

    [Params(10, 100, 1000)]
    public int Tweens { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        player = new HeadlessPlayer();
        for (var i = 0; i < Tweens; i += 2)
        {
            var target = Scenes.Spawn(new SceneObject());
            target.ScaleTo(2, 1).Loop(Tween.Forever, LoopKind.Yoyo);
            Engine.Tweens.Sequence().Append(target.MoveTo(new Vector3(1), 0.5f)).Append(target.MoveTo(default, 0.5f)).Loop(Tween.Forever);
        }

        player.Frame();
    }

    [Benchmark]
    public void Frame() => player.Frame();

    [GlobalCleanup]
    public void End() => player.Dispose();
}
