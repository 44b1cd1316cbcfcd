using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>Runs work from other threads, and the continuations of tasks, on the main thread in a later frame.</summary>
internal sealed class MainThreadQueue : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> waiting = [];
    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly SynchronizationContext? before = Current;

    public MainThreadQueue() => SetSynchronizationContext(this);

    public bool IsCurrent => Environment.CurrentManagedThreadId == thread;

    /// <summary>Whether there is work for the next frame.</summary>
    public bool HasWork => !waiting.IsEmpty;

    public override void Post(SendOrPostCallback work, object? state) => waiting.Enqueue((work, state));

    /// <summary>Only for the main thread: another one might wait for ever, for example while the program ends.</summary>
    public override void Send(SendOrPostCallback work, object? state)
    {
        if (!IsCurrent)
            throw new NotSupportedException("Nobody may wait for the main thread; post the work.");
        work(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Gives the thread its former context back.</summary>
    public void End() => SetSynchronizationContext(before);

    /// <summary>Runs the work from before this frame. What is posted meanwhile waits for the next one.</summary>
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
