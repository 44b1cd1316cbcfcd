using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>Brings work and the continuations of tasks back to the main thread, in a later frame.</summary>
internal sealed class MainThreadQueue : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> waiting = [];
    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly SynchronizationContext? before = Current;

    public MainThreadQueue() => SetSynchronizationContext(this);

    public bool IsCurrent => Environment.CurrentManagedThreadId == thread;

    /// <summary>Whether something was handed over that the next frame will run.</summary>
    public bool HasWork => !waiting.IsEmpty;

    public override void Post(SendOrPostCallback work, object? state) => waiting.Enqueue((work, state));

    /// <summary>For the main thread alone: who waits for it elsewhere may wait for ever, as when the program ends.</summary>
    public override void Send(SendOrPostCallback work, object? state)
    {
        if (!IsCurrent)
            throw new NotSupportedException("Nobody may wait for the main thread; post the work.");
        work(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>The thread belongs to its own work again.</summary>
    public void End() => SetSynchronizationContext(before);

    /// <summary>Runs what was handed over before this frame; what the work itself hands over waits for the next.</summary>
    public void Drain()
    {
        for (var due = waiting.Count; due > 0 && waiting.TryDequeue(out var item); due--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
