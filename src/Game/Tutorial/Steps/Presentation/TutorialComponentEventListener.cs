using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when something happens elsewhere in the game, or when the player taps.</summary>
public sealed class TutorialComponentEventListener : TutorialComponent
{
    private readonly List<Action<Subscriptions>> events = [];

    /// <summary>Sent with the report.</summary>
    public string Arg1 { get; init; } = "";

    /// <inheritdoc cref="Arg1"/>
    public string Arg2 { get; init; } = "";

    /// <summary>A tap anywhere will do, after so many seconds in which the player could read.</summary>
    public float? TapDelay { get; init; }

    public TutorialComponentEventListener On<T>() where T : class, IEvent
    {
        events.Add(listening => listening.Add<T>(_ => Complete(destroy: true)));
        return this;
    }

    public override void Complete(bool destroy)
    {
        Report(Arg1, Arg2);
        if (destroy)
            Destroy();
    }

    protected override void BeginTutorialStep()
    {
        events.ForEach(listen => listen(Listening));
        if (TapDelay is { } delay)
            Run(WaitForTap(delay));
    }

    protected override void ExitTutorialStep() => InputManager.OnTapAnywhere -= OnTap;

    protected override void OnDestroyed()
    {
        InputManager.OnTapAnywhere -= OnTap;
        base.OnDestroyed();
    }

    private static bool IsCovered => Scenes.Get<PopUpController>() is { IsShowing: true } || Scenes.Get<NimbaraMessenger>() is { MessengerObject.IsActiveInScene: true };

    /// <summary>What is covered cannot be read.</summary>
    private IEnumerator WaitForTap(float delay)
    {
        for (var seen = 0f; seen < delay; seen += IsCovered ? 0 : Clock.Delta)
            yield return null;
        InputManager.OnTapAnywhere += OnTap;
    }

    private void OnTap()
    {
        if (!IsCovered)
            Complete(destroy: true);
    }
}
