using System.Collections;

namespace Nimbara.Engine;

/// <summary>Steps of a component that go on over several frames.</summary>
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

    /// <summary>Ended by itself, stopped, or ended with its object.</summary>
    public bool IsOver { get; private set; }

    /// <summary>The frame in which the wait began; waits other than the end of the frame last into another one.</summary>
    internal long WaitsSince { get; private set; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitsFor, Wait.EndOfFrame);

    /// <summary>Ends the routine where it waits; a step under way still goes on to its next wait.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        End();
        if (!stepping)
            Guard.Run(CloseSteps);
    }

    /// <summary>Runs to the next wait if the present one has ended.</summary>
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
                // What went wrong there goes wrong here, too.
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

    /// <summary>Runs what the steps still do at their end.</summary>
    private void CloseSteps()
    {
        while (steps.TryPop(out var open))
            (open as IDisposable)?.Dispose();
    }
}
