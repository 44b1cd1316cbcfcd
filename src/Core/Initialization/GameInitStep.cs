using System.Collections;

namespace Trelvane.Initialization;

/// <summary>One step of the game's start. It runs as soon as the steps that it depends on are complete.</summary>
public abstract class GameInitStep : Component
{
    /// <summary>Marks the log entries of the start-up.</summary>
    protected internal const string GameInitTag = "<color=#00FF00>[GameInit]</color>";

    private StepStatus status;
    private string? message;
    private double startTime;

    public List<GameInitStep> Dependencies { get; init; } = [];

    /// <summary>The weight of the step in the overall progress.</summary>
    public int TotalProgressPoints { get; init; } = 1;

    public int CompletedProgressPoints { get; private set; }

    /// <summary>The reason for a failure, or else the status.</summary>
    public string StatusMessage
    {
        get => message ?? status.ToString();
        protected set => message = value;
    }

    /// <summary>The initializer is notified before the value changes.</summary>
    public StepStatus Status
    {
        get => status;
        protected set
        {
            switch (status, value)
            {
                case (StepStatus.READY, StepStatus.ACTIVE):
                    startTime = Clock.RealTime;
                    Dispatcher.FireEvent(this, new GameInitStartEvent(this));
                    break;
                case (StepStatus.ACTIVE, StepStatus.FAILED):
                    Dispatcher.FireEvent(this, new GameInitFailureEvent(this));
                    break;
                case (StepStatus.ACTIVE, StepStatus.COMPLETE):
                    CompletedProgressPoints = TotalProgressPoints;
                    Dispatcher.FireEvent(this, new GameInitCompleteEvent(this, (float)(Clock.RealTime - startTime)));
                    break;
                default:
                    Log.Error($"Invalid init step transition: {status} to {value}");
                    break;
            }

            status = value;
        }
    }

    /// <summary>Does the work, and ends by setting <see cref="Status"/> to COMPLETE or by calling <see cref="Fail"/>.</summary>
    protected abstract IEnumerator Run();

    protected void Fail(string reason)
    {
        message = reason;
        Status = StepStatus.FAILED;
    }

    protected override void OnUpdate()
    {
        if (status != StepStatus.READY || !Dependencies.TrueForAll(static step => step.status == StepStatus.COMPLETE))
            return;
        Status = StepStatus.ACTIVE;
        Run(Run());
    }
}
