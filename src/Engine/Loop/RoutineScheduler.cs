using System.Collections;

namespace Nimbara.Engine;

/// <summary>Continues routines when their waits are over.</summary>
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
            Log.Warning($"A routine of {owner.GetType().Name} does not run: {owner.OwnerOrNull?.ToString() ?? "its object"} is not active.");
            routine.Stop();
            return routine;
        }

        (owner.Routines ??= []).Add(routine);
        Continue(routine);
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

    /// <summary>Continues the routines that began to wait in an earlier frame, except for waits for the end of a frame.</summary>
    public void RunDue() => Run(waiting, onlyEarlierFrames: true);

    /// <summary>Continues the routines that wait for the end of the frame, in the order in which they began to wait.</summary>
    public void RunEndOfFrame() => Run(atEndOfFrame, onlyEarlierFrames: false);

    private void Run(List<Routine> from, bool onlyEarlierFrames)
    {
        due.AddRange(from);
        from.Clear();
        foreach (var routine in due)
        {
            if (routine.Owner.IsDestroyed)
                routine.Stop();
            if (routine.IsOver)
                continue;
            if (onlyEarlierFrames && routine.WaitsSince == Clock.Frame)
                from.Add(routine);
            else
                Continue(routine);
        }

        due.Clear();
    }

    private void Continue(Routine routine)
    {
        routine.Continue();
        if (!routine.IsOver)
            (routine.WaitsForEndOfFrame ? atEndOfFrame : waiting).Add(routine);
    }
}
