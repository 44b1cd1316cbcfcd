namespace Drennic.Operations;

/// <summary>Something that ends at a time of the simulated clock, once or again and again.</summary>
public class Operation
{
    private DateTime endTime;

    /// <summary>Not scheduled.</summary>
    public Operation() { }

    /// <summary>Goes on where a saved game left off; without a saved state it is not scheduled.</summary>
    public Operation(OperationState? state)
    {
        if (state is null)
        {
            Log.Warning("Invalid operation data");
            return;
        }

        LoadFromSaveData(state);
        OperationScheduler.RegisterOperation(this);
    }

    public Operation(string id, DateTime startTime, TimeSpan duration, bool recurring)
    {
        Id = id;
        StartTime = startTime;
        Duration = duration;
        Recurring = recurring;
        OperationScheduler.RegisterOperation(this);
    }

    public event Action? OnComplete;

    /// <summary>Gets the <see cref="Id"/> when a new period begins.</summary>
    public event Action<string>? OnRestart;

    public string Id { get; private set; } = "";

    public DateTime StartTime { get; private set; }

    public TimeSpan Duration { get; protected set; }

    public bool Recurring { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>Set when first read; only <see cref="ResetTimer"/> and the next period move it.</summary>
    public DateTime EndTime => endTime == default ? endTime = StartTime + Duration : endTime;

    public TimeSpan Elapsed => SimulationTime.Time - StartTime;

    /// <summary>Negative when overdue.</summary>
    public TimeSpan Remaining => EndTime - SimulationTime.Time;

    public bool IsInProgress => SimulationTime.Time < EndTime && !IsComplete;

    /// <summary>0 at the start, 1 at the end and more when overdue.</summary>
    public float NormalizedProgress() => IsComplete ? 1 : (float)(Elapsed.TotalSeconds / Duration.TotalSeconds);

    public void LoadFromSaveData(OperationState state)
    {
        Id = state.Id;
        StartTime = state.StartTime ?? StartTime;
        // After the player's clock was set back, an operation may have more left than its duration. Then it begins now.
        if (StartTime > SimulationTime.Time && SimulationTime.Time != default)
            StartTime = SimulationTime.Time;
        Duration = new TimeSpan(state.Duration);
        Recurring = state.Recurring;
    }

    public void StoreToSaveData(OperationState state)
    {
        state.Id = Id;
        if (StartTime != default)
            state.StartTime = StartTime;
        if (Duration != default)
            state.Duration = Duration.Ticks;
        state.Recurring = Recurring;
    }

    /// <summary>Tells the end; a recurring operation goes on with its next period, in the old rhythm.</summary>
    public virtual void Complete()
    {
        IsComplete = true;
        TellCompletion();
        if (!IsComplete)
            return; // A listener has begun a new period.

        if (Recurring && Duration <= TimeSpan.Zero)
        {
            Log.Warning($"Operation \"{Id}\" has no length and does not recur.");
            Recurring = false;
        }

        if (!Recurring)
        {
            RemoveAllListeners();
            return;
        }

        StartTime = EndTime;
        endTime = StartTime + Duration;
        IsComplete = false;
        OperationScheduler.RegisterOperation(this);
        OnRestart?.Invoke(Id);
    }

    protected virtual void TellCompletion() => OnComplete?.Invoke();

    public virtual void UnRegister() => OperationScheduler.UnregisterOperation(this);

    /// <summary>Begins a whole period now.</summary>
    public void ResetTimer()
    {
        UnRegister();
        StartTime = SimulationTime.Time;
        endTime = StartTime + Duration;
        IsComplete = false;
        OperationScheduler.RegisterOperation(this);
    }

    /// <summary>Ends it without an event.</summary>
    public void Destroy()
    {
        Recurring = false;
        RemoveAllListeners();
        UnRegister();
    }

    public void RemoveAllListeners()
    {
        OnComplete = null;
        OnRestart = null;
    }

    public void StopRecurring() => Recurring = false;

    /// <summary>The price of finishing now: the full one, scaled by the time that is left, at least 1.</summary>
    public int PremiumCost(int maxCost) => PremiumCost(maxCost, Remaining.TotalSeconds, Duration.TotalSeconds);

    public static int PremiumCost(int maxCost, double remainingSeconds, double totalSeconds)
    {
        // More than the whole time is left if the player's clock was set back.
        var fraction = Math.Min(1, (float)(remainingSeconds / totalSeconds));
        return Math.Max(1, (int)MathF.Round(maxCost * fraction, MidpointRounding.ToEven));
    }
}
