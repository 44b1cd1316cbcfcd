using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when something happens elsewhere in the game, or when the player taps.</summary>
public sealed class TutorialComponentEventListener : TutorialComponent
{
    private readonly List<Action<Subscriptions>> events = [];
    private float toRead;

    /// <summary>Lets a tap anywhere end the step, after this many seconds to read.</summary>
    public float? TapDelay { get; init; }

    public TutorialComponentEventListener On<T>() where T : class, IEvent
    {
        events.Add(listening => listening.Add<T>(_ => Complete()));
        return this;
    }

    protected override void BeginTutorialStep()
    {
        events.ForEach(listen => listen(Listening));
        if (TapDelay is not { } delay)
            return;
        toRead = delay;
        Run(WaitForTap());
    }

    protected override void ExitTutorialStep() => InputManager.OnTapAnywhere -= OnTap;

    protected override void OnDestroyed()
    {
        InputManager.OnTapAnywhere -= OnTap;
        base.OnDestroyed();
    }

    private bool HasWords => Step?.instruction.Length > 0;

    /// <summary>Words that are covered, or replaced by another sequence's, cannot be read.</summary>
    private bool CanBeRead => Scenes.Get<TutorialView>() is { } view
        && (HasWords ? view.Instruction.IsActiveInScene && view.SpokenSequence == SequenceID : view.CanSee(null));

    private IEnumerator WaitForTap()
    {
        InputManager.OnTapAnywhere += OnTap;
        while (true)
        {
            yield return null;
            if (CanBeRead)
                toRead -= Clock.Delta;
            else if (HasWords && Scenes.Get<TutorialView>() is { IsSpeaking: false } view && view.CanSee(null))
                Say(default, target: null);
        }
    }

    private void OnTap()
    {
        if (toRead <= 0 && CanBeRead)
            Complete();
    }
}
