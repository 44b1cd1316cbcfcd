namespace TweenUtils;

/// <summary>
/// A movement written in a template: it begins and ends with its object, or when <see cref="Activate"/> and
/// <see cref="Deactivate"/> are called. Beginning again begins anew.
/// </summary>
/// <typeparam name="T">What changes.</typeparam>
public abstract class TweenComponent<T> : Component where T : struct
{
    private Tween? tween;
    private T? original;

    public bool ActivateOnEnable { get; init; }

    public bool DeactivateOnDisable { get; init; }

    public bool ActivateOnStart { get; init; }

    public bool DeactivateOnDestroy { get; init; }

    /// <summary>Seconds of one pass; holds from the next beginning on.</summary>
    public float Duration { get; set; }

    public Ease Curve { get; init; } = Ease.Linear;

    public float DelayBeforeStart { get; init; }

    public bool AlsoDelayBetweenLoops { get; init; }

    /// <summary>For ever: then it never completes.</summary>
    public bool Loop { get; init; }

    public LoopKind LoopType { get; init; } = LoopKind.Yoyo;

    public bool RevertToOriginalStateOnDeactivated { get; init; }

    public bool RevertToOriginalStateOnCompleted { get; init; }

    public ActionList OnActivated { get; init; } = [];

    /// <summary>Called when it is ended while it runs.</summary>
    public ActionList OnDeactivated { get; init; } = [];

    /// <summary>Called after the delay.</summary>
    public ActionList OnStart { get; init; } = [];

    public ActionList OnCompleted { get; init; } = [];

    private protected abstract T Value { get; set; }

    /// <summary>Whether starting again counts as deactivating first.</summary>
    private protected virtual bool TellsInterruption => false;

    public void Activate()
    {
        if (TellsInterruption)
            Deactivate();
        else
            tween?.Kill();
        OnActivated.Invoke();
        original ??= Value;

        var change = Begin().Ease(Curve);
        if (AlsoDelayBetweenLoops)
            change = Tweens.Sequence().Interval(DelayBeforeStart).Append(change);
        else
            change.Delay(DelayBeforeStart);
        if (Loop)
            change.Loop(Tween.Forever, LoopType);
        tween = change.Owner(this).OnStarted(OnStart.Invoke).OnCompleted(Complete);
    }

    public void Deactivate()
    {
        if (tween is null or { IsOver: true })
            return;
        tween.Kill();
        OnDeactivated.Invoke();
        if (RevertToOriginalStateOnDeactivated)
            RevertToOriginalState();
    }

    /// <summary>Takes back everything since it began for the first time.</summary>
    public void RevertToOriginalState() => Value = original ?? Value;

    protected override void OnEnabled()
    {
        if (ActivateOnEnable)
            Activate();
    }

    protected override void OnStarted()
    {
        if (ActivateOnStart)
            Activate();
    }

    protected override void OnDisabled()
    {
        if (DeactivateOnDisable)
            Deactivate();
    }

    protected override void OnDestroyed()
    {
        if (DeactivateOnDestroy)
            Deactivate();
    }

    /// <summary>Puts the value to its start.</summary>
    private protected abstract Tween Begin();

    private void Complete()
    {
        OnCompleted.Invoke();
        if (RevertToOriginalStateOnCompleted)
            RevertToOriginalState();
    }
}
