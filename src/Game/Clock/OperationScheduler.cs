namespace Drennic.Operations;

/// <summary>Completes operations when their time has come, the earliest first.</summary>
public static class OperationScheduler
{
    /// <summary>By end time, equal ones as they were registered; null while the scheduler is off.</summary>
    public static List<Operation>? Schedule { get; private set; }

    public static void Initialize()
    {
        Deinitialize();
        Schedule = [];
        SimulationTimeManager.OnAdvanceTime += UpdateSchedule;
    }

    public static void Deinitialize()
    {
        Schedule = null;
        SimulationTimeManager.OnAdvanceTime -= UpdateSchedule;
    }

    public static void RegisterOperation(Operation operation)
    {
        if (Schedule is null)
            throw new InvalidOperationException($"Operation \"{operation.Id}\" begins while the scheduler is off.");

        var later = Schedule.FindIndex(other => other.EndTime > operation.EndTime);
        Schedule.Insert(later < 0 ? Schedule.Count : later, operation);
    }

    public static void UnregisterOperation(Operation? operation)
    {
        if (operation is not null)
            Schedule?.Remove(operation);
    }

    public static void UpdateSchedule() => UpdateSchedule(SimulationTime.Time);

    /// <summary>Completes what is due, a recurring operation once for every period that it missed.</summary>
    public static void UpdateSchedule(DateTime time)
    {
        while (Schedule is { Count: > 0 } && Schedule[0].EndTime <= time)
        {
            var due = Schedule[0];
            Schedule.RemoveAt(0);
            due.Complete();
        }
    }

    /// <summary>Whole periods since a saved operation began; 0 while its first one has not passed.</summary>
    public static float CyclesSinceStartTime(OperationState state)
    {
        var start = state.StartTime!.Value;
        if (state.Duration == 0 || start.AddTicks(state.Duration) >= SimulationTime.Time)
            return 0;
        return (SimulationTime.Time - start).Ticks / state.Duration;
    }
}
