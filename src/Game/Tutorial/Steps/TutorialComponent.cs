namespace Nimbara.Tutorial;

/// <summary>
/// Belongs to one step: points out what there is to do, watches for it, and reports that it is done. It begins when its
/// step is entered and is gone when that is left, however that comes about.
/// </summary>
/// <remarks>
/// A step may be entered again before it is left, when others have used the screen meanwhile. Then only
/// <see cref="EnterTutorialStep"/> is called again; what must not happen twice stands in <see cref="BeginTutorialStep"/>.
/// </remarks>
public abstract class TutorialComponent : Component
{
    private readonly Subscriptions protocol = new();

    public TutorialSequenceID SequenceID { get; set; }

    public TutorialStepType StepType { get; set; }

    /// <summary>Whether it registers by itself, also before its step begins.</summary>
    public bool AutoStart { get; set; }

    public bool HasEnteredStep { get; private set; }

    /// <summary>The authored step, once it has been entered.</summary>
    protected TutorialStep? Step { get; private set; }

    /// <summary>Whether the controller knows it.</summary>
    public bool IsRegistered { get; internal set; }

    /// <summary>Whether its step is entered and the player is where it takes place.</summary>
    protected bool HasBegun { get; private set; }

    /// <summary>Subscriptions that last until the step is left.</summary>
    protected Subscriptions Listening { get; } = new();

    /// <summary>Whether the player is where the step takes place.</summary>
    protected virtual bool CanBegin => true;

    /// <summary>Whether it stays when the step is left, because that can be entered again.</summary>
    protected virtual bool OutlivesStep => false;

    public void Configure(TutorialSequenceID sequenceID, TutorialStepType type, bool autoStart)
    {
        (SequenceID, StepType, AutoStart) = (sequenceID, type, autoStart);
        EventManager.TriggerEvent(new TutorialComponentRegisterEvent(this));
    }

    /// <summary>The controller's answer to a registration.</summary>
    /// <param name="isCompleted">Its step cannot come any more.</param>
    /// <param name="current">Its step, if that is the current one.</param>
    public virtual void Register(bool isCompleted, TutorialStep? current)
    {
        if (isCompleted)
            Destroy();
        else if (current is not null && !HasEnteredStep)
        {
            Log.Info($"{TutorialController.LOG_TAG} Registered a {GetType().Name}, enter tutorial step for {StepType} attached to {Owner.Name}");
            Enter(current);
        }
    }

    /// <summary>Called once each time the step is entered.</summary>
    protected virtual void BeginTutorialStep() { }

    /// <summary>Shows what belongs to the step.</summary>
    protected virtual void EnterTutorialStep() { }

    /// <summary>Takes away what it showed.</summary>
    protected virtual void ExitTutorialStep() { }

    protected override void OnCreated()
    {
        protocol.Add<TutorialStepEnterEvent>(e =>
        {
            // Another listener may have completed the step by now.
            if (IsMeant(e.SequenceID, e.TutorialStep) && GameStateManager.Instance?.TutorialState.IsTutorialStepInProgress(SequenceID, StepType) != false)
                Enter(e.TutorialStep);
        });
        protocol.Add<TutorialStepExitEvent>(e =>
        {
            if (IsMeant(e.SequenceID, e.TutorialStep))
                Exit();
        });
    }

    protected override void OnEnabled()
    {
        if (!TutorialManager.IsTutorialActive || IsRegistered || StepType == TutorialStepType.UNDEFINED)
            return;
        Log.Info($"{TutorialController.LOG_TAG} Register component on enable. {GetType().Name} - {SequenceID}:{StepType}");
        EventManager.TriggerEvent(new TutorialComponentRegisterEvent(this));
    }

    protected override void OnStarted()
    {
        if (AutoStart && !HasEnteredStep && !Lessons.Knows(SequenceID))
            Enter(Step);
    }

    protected override void OnDestroyed()
    {
        EventManager.TriggerEvent(new TutorialComponentUnregisterEvent(this));
        protocol.End();
        Listening.End();
    }

    /// <summary>Begins if the step has been entered and <see cref="CanBegin"/> now holds.</summary>
    protected void BeginIfEntered()
    {
        if (HasEnteredStep && !HasBegun)
            Enter(Step);
    }

    /// <summary>Pauses because the player has gone elsewhere; it begins again when they return.</summary>
    protected void Suspend()
    {
        if (!HasBegun)
            return;
        HasBegun = false;
        StopRoutines();
        Listening.End();
        ExitTutorialStep();
    }

    /// <summary>Reports that the step is done.</summary>
    protected void Complete() => Report(Step?.Arg1 ?? "", Step?.Arg2 ?? "");

    /// <summary>Reports what has happened. That completes the step if it is what the step waits for.</summary>
    protected void Report(string arg1, string arg2 = "") =>
        EventManager.TriggerEvent(new TutorialStepCompleteEvent(SequenceID, StepType, arg1, arg2));

    /// <param name="offset">From its middle.</param>
    protected static void PointAt(Element target, Vector3 offset = default) => EventManager.TriggerEvent(
        new TutorialShowPointerEvent(asFinger: true, At(target, new Vector3(target.Rect.Center, 0)) + offset, default, animate: true) { Target = target });

    protected static void HideFinger() => EventManager.TriggerEvent(new TutorialHidePointerEvent(asFinger: true));

    protected static void Darken(Element target, Sprite? mask = null, float scale = 1, bool follows = false, bool isInvisible = false, Element? partner = null) =>
        EventManager.TriggerEvent(new TutorialDarkenEvent(target, mask, default, scale, follows, isInvisible) { Partner = partner });

    protected static void RemoveDarkening() => EventManager.TriggerEvent(new TutorialDarkenRemoveEvent());

    /// <summary>Shows the step's own words.</summary>
    /// <param name="position">Of the box; its usual place when zero.</param>
    /// <param name="target">What they speak of.</param>
    protected void Say(Vector3 position, Element? target) =>
        EventManager.TriggerEvent(new TutorialShowInstructionEvent(position) { SequenceID = SequenceID, Target = target });

    /// <summary>Converts a point from the anchor's coordinates to the world's.</summary>
    protected static Vector3 At(SceneObject anchor, Vector3 point) => Vector3.Transform(point, anchor.WorldMatrix);

    /// <summary>Gives the player what the lesson costs.</summary>
    protected static void Grant(RewardType type, int amount)
    {
        if (amount > 0)
            EventManager.TriggerEvent(new RewardEvent(new Reward(type, amount, ""), "tutorial"));
    }

    private bool IsMeant(TutorialSequenceID sequence, TutorialStep step) => sequence == SequenceID && step.stepType == StepType && this.Exists();

    private void Enter(TutorialStep? step)
    {
        (Step, HasEnteredStep) = (step, true);
        if (!CanBegin)
            return;
        if (!HasBegun)
        {
            HasBegun = true;
            BeginTutorialStep();
        }

        // It may have been done already.
        if (HasEnteredStep)
            EnterTutorialStep();
    }

    private void Exit()
    {
        if (!HasEnteredStep)
            return;
        HasEnteredStep = false;
        StopRoutines();
        Listening.End();
        if (HasBegun)
            ExitTutorialStep();
        HasBegun = false;
        if (!OutlivesStep)
            Destroy();
    }
}
