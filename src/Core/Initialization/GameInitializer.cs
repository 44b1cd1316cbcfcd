namespace Trelvane.Initialization;

/// <summary>Runs the steps on its object and its children in the order of their dependencies, and reports the progress.</summary>
public sealed class GameInitializer : Component
{
    private readonly List<GameInitStep> steps = [];
    private int stepsRemaining;
    private int totalLoadPoints;
    private bool isSetUp;

    public bool LoadingComplete => isSetUp && stepsRemaining == 0;

    /// <summary>From 0 to 1. Only completed steps count.</summary>
    public float LoadProgress => steps.Sum(static step => step.CompletedProgressPoints) / (float)Math.Max(1, totalLoadPoints);

    /// <summary>The reason why the steps cannot run, or null.</summary>
    public string? SetupError { get; private set; }

    /// <summary>Starts the steps.</summary>
    public void StartInitialization()
    {
        if (!isSetUp)
            return;
        foreach (var step in steps)
            step.Owner.Active = true;
    }

    protected override void OnStarted()
    {
        App.KeepsScreenAwake = true;
        steps.AddRange(Owner.GetAllInChildren<GameInitStep>().OrderBy(static step => step.Dependencies.Count));
        try
        {
            RefuseCycles();
        }
        catch (InvalidOperationException exception)
        {
            SetupError = exception.Message;
            Log.Exception(exception, this);
            Log.Error("Game initialization STOPPED");
            return;
        }

        foreach (var step in steps)
        {
            stepsRemaining++;
            totalLoadPoints += step.TotalProgressPoints;
            step.Owner.Active = false;
        }

        Dispatcher.Subscribe<GameInitStartEvent>(OnStepStart);
        Dispatcher.Subscribe<GameInitCompleteEvent>(OnStepComplete);
        Dispatcher.Subscribe<GameInitFailureEvent>(OnStepFailure);
        isSetUp = true;
    }

    protected override void OnDestroyed()
    {
        Dispatcher.Unsubscribe<GameInitStartEvent>(OnStepStart);
        Dispatcher.Unsubscribe<GameInitCompleteEvent>(OnStepComplete);
        Dispatcher.Unsubscribe<GameInitFailureEvent>(OnStepFailure);
    }

    /// <summary>Steps that depend on each other would wait forever.</summary>
    private void RefuseCycles()
    {
        HashSet<GameInitStep> resolved = [], seen = [];
        foreach (var step in steps)
            Visit(step);

        void Visit(GameInitStep step)
        {
            seen.Add(step);
            foreach (var dependency in step.Dependencies)
            {
                if (resolved.Contains(dependency))
                    continue;
                if (seen.Contains(dependency))
                {
                    throw new InvalidOperationException(
                        $"Circular reference found in game init dependencies involving step {step.Owner} and {dependency.Owner}");
                }

                Visit(dependency);
            }

            resolved.Add(step);
        }
    }

    private void OnStepStart(object sender, GameInitStartEvent e) =>
        Log.Info($"{GameInitStep.GameInitTag}: Game Init Step Starting: {e.Step.Owner}");

    private void OnStepComplete(object sender, GameInitCompleteEvent e)
    {
        Log.Info($"{GameInitStep.GameInitTag}: Game Init Step Completed: {e.Step.Owner}, time {e.Duration}");
        if (--stepsRemaining > 0)
            return;
        Log.Info($"{GameInitStep.GameInitTag}: All game init steps are done");
        foreach (var step in steps)
            step.Owner.Active = false;
    }

    private void OnStepFailure(object sender, GameInitFailureEvent e) =>
        Log.Error($"Game Init Step Failed [{e.Step.Owner}]: {e.Step.StatusMessage}");
}
