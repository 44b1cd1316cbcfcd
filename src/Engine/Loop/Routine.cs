using System.Collections;

namespace Nimbara.Engine;

/// <summary>Steps of a component that are spread over several frames.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = [];
    private object? waitsFor;
    private bool stepping;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    internal Component Owner { get; }

    /// <summary>It has reached its end, was stopped, or ended with its object.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The frame in which the wait began. Except for <see cref="Wait.EndOfFrame"/>, a wait never ends in the same frame.</summary>
    internal long WaitsSince { get; private set; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitsFor, Wait.EndOfFrame);

    /// <summary>Ends the routine. If it is running at the moment, it still continues to its next wait.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        End();
        if (!stepping)
            Guard.Run(CloseSteps);
    }

    /// <summary>Runs to the next wait, if the current one is over.</summary>
    internal void Continue()
    {
        stepping = true;
        try
        {
            if (WaitIsOver())
                RunToNextWait();
        }
        catch (Exception exception)
        {
            End();
            Log.Exception(exception, Owner);
        }
        finally
        {
            stepping = false;
            if (IsOver)
                Guard.Run(CloseSteps);
        }
    }

    private bool WaitIsOver()
    {
        switch (waitsFor)
        {
            case Task { IsCompleted: false }:
                return false;
            case Task task:
                // Rethrows the exception of a failed task.
                task.GetAwaiter().GetResult();
                return true;
            case Routine other:
                return other.IsOver;
            case Wait wait:
                return wait.IsOver;
            default:
                return true;
        }
    }

    private void RunToNextWait()
    {
        while (!IsOver && steps.TryPeek(out var top))
        {
            if (!top.MoveNext())
            {
                steps.Pop();
                (top as IDisposable)?.Dispose();
            }
            else if (top.Current is IEnumerator nested)
            {
                steps.Push(nested);
            }
            else if (top.Current is not Routine { IsOver: true })
            {
                waitsFor = top.Current;
                WaitsSince = Clock.Frame;
                return;
            }
        }

        End();
    }

    private void End()
    {
        IsOver = true;
        Owner.Routines?.Remove(this);
    }

    /// <summary>Runs the finally blocks of unfinished steps.</summary>
    private void CloseSteps()
    {
        while (steps.TryPop(out var open))
            (open as IDisposable)?.Dispose();
    }
}
