namespace Drennic.Operations;

/// <summary>An operation as the saved records keep it.</summary>
public sealed class OperationState
{
    public OperationState() { }

    public OperationState(string id, DateTime? startTime, long duration, bool recurring)
    {
        Id = id;
        StartTime = startTime;
        Duration = duration;
        Recurring = recurring;
    }

    public OperationState(Operation? operation)
    {
        if (operation is null)
        {
            Log.Warning("OP is null when creating state");
            return;
        }

        Id = operation.Id;
        // When it is saved at the end of a period, the gains of that period are saved, too; so the next one has begun.
        StartTime = operation is { IsComplete: true, Recurring: true } ? operation.EndTime : operation.StartTime;
        Duration = operation.Duration.Ticks;
        Recurring = operation.Recurring;
    }

    public OperationState(V1.OperationSaveData? saved)
    {
        if (saved is null)
        {
            Log.Warning("OP saved data is null when creating state");
            return;
        }

        if (saved.Duration < 0 || saved.Duration > (DateTime.MaxValue - (saved.StartTime ?? default)).Ticks)
        {
            // Only damage does that, and it would keep the player out at every start.
            Log.Warning($"The saved operation \"{saved.Id}\" ends beyond the calendar and is left out.");
            return;
        }

        Id = saved.Id;
        // Saved as local time, although the message format marks it otherwise.
        StartTime = saved.StartTime is { } start ? DateTime.SpecifyKind(start, DateTimeKind.Unspecified) : null;
        Duration = saved.Duration;
        Recurring = saved.Recurring;
    }

    public string Id { get; set; } = "";

    public DateTime? StartTime { get; set; }

    /// <summary>In ticks of 100 nanoseconds.</summary>
    public long Duration { get; set; }

    public bool Recurring { get; set; }

    /// <summary>Whether there is an operation to restore.</summary>
    public bool IsValid => StartTime.HasValue;
}
