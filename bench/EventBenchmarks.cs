using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>The event bus, which the features use on every action of the player.</summary>
[MemoryDiagnoser]
public class EventBenchmarks
{
    private readonly MergeGridUpdateRequestEvent made = new();
    private int heard;

    [GlobalSetup]
    public void Subscribe()
    {
        EventManager.ClearAllEvents();
        EventManager.SubscribeEventListener<MergeGridUpdateRequestEvent>(_ => heard++);
    }

    [Benchmark]
    public MergeGridUpdateRequestEvent Make() => new();

    [Benchmark]
    public void RaiseToOneListener() => EventManager.TriggerEvent(made);

    [Benchmark]
    public void MakeAndRaise() => EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());

    [Benchmark]
    public void RaiseToNobody() => EventManager.TriggerEvent(new CoreAssetLoadCompleteEvent());
}
