using System.Collections;

namespace Nimbara.Engine;

/// <summary>Steps of a component that go on over several frames.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = [];
    private bool stepping;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    internal Component Owner { get; }

    /// <summary>Ended by itself, stopped, or ended with its object.</summary>
    public bool IsOver { get; private set; }

    internal object? WaitsFor { get; private set; }

    /// <summary>The frame in which the wait began; waits other than the end of the frame last into another one.</summary>
    internal long WaitsSince { get; private set; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(WaitsFor, Wait.EndOfFrame);

    internal bool IsDue => WaitsFor switch
    {
        null => true,
        Task task => task.IsCompleted,
        Routine other => other.IsOver,
        Wait wait => wait.IsOver,
        _ => true,
    };

    /// <summary>Ends the routine where it waits; a step under way still goes on to its next wait.</summary>
    public void Stop()
    {
        IsOver = true;
        if (!stepping)
            Close();
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Step()
    {
        stepping = true;
        try
        {
            Advance();
        }
        catch (Exception exception)
        {
            IsOver = true;
            Log.Exception(exception, Owner);
        }

        stepping = false;
        if (IsOver)
            Close();
    }

    private void Advance()
    {
        while (steps.TryPeek(out var top))
        {
            if (!top.MoveNext())
            {
                steps.Pop();
                (top as IDisposable)?.Dispose();
                continue;
            }

            if (top.Current is IEnumerator nested)
            {
                steps.Push(nested);
                continue;
            }

            if (top.Current is Routine { IsOver: true })
                continue;
            WaitsFor = top.Current;
            WaitsSince = Clock.Frame;
            return;
        }

        IsOver = true;
    }

    private void Close()
    {
        while (steps.TryPop(out var open))
            (open as IDisposable)?.Dispose();
    }
}
