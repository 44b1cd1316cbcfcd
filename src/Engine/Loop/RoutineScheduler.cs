using System.Collections;

namespace Nimbara.Engine;

/// <summary>Lets the routines go on when what they wait for has come.</summary>
internal sealed class RoutineScheduler
{
    private readonly List<Routine> waiting = [];
    private readonly List<Routine> atEndOfFrame = [];
    private readonly List<Routine> due = [];

    public Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.OwnerOrNull is not { IsActiveInScene: true })
        {
            Log.Warning($"A routine of {owner.GetType().Name} does not run: {owner.OwnerOrNull} is not active.");
            routine.Stop();
            return routine;
        }

        (owner.Routines ??= []).Add(routine);
        Go(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        if (owner.Routines is not { Count: > 0 } routines)
            return;
        owner.Routines = null;
        foreach (var routine in routines)
            routine.Stop();
    }

    /// <summary>Routines that wait for anything but the end of the frame.</summary>
    public void RunDue() => Run(waiting, onlyEarlierFrames: true);

    /// <summary>Those that wait for the end of the frame, in the order in which they began to.</summary>
    public void RunEndOfFrame() => Run(atEndOfFrame, onlyEarlierFrames: false);

    private void Run(List<Routine> from, bool onlyEarlierFrames)
    {
        if (from.Count == 0)
            return;
        due.AddRange(from);
        from.Clear();
        var kept = 0;
        foreach (var routine in due)
        {
            if (routine.IsOver)
                continue;
            if ((onlyEarlierFrames && routine.WaitsSince == Clock.Frame) || !IsDue(routine))
                from.Insert(kept++, routine);
            else
                Go(routine);
        }

        due.Clear();
    }

    private static bool IsDue(Routine routine)
    {
        try
        {
            return routine.IsDue;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, routine.Owner);
            routine.Stop();
            return false;
        }
    }

    private void Go(Routine routine)
    {
        routine.Step();
        if (routine.IsOver)
            routine.Owner.Routines?.Remove(routine);
        else
            (routine.WaitsForEndOfFrame ? atEndOfFrame : waiting).Add(routine);
    }
}
