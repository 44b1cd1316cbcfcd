namespace Nimbara.UI.PopUps;

/// <summary>Moves a pop-up out. An animation that does not play at an exit does not delay that exit either.</summary>
public abstract class PopupExitAnimation : PopupAnimation
{
    public bool PlayOnSuccess { get; init; } = true;

    public bool PlayOnNormalClose { get; init; } = true;

    /// <summary>In seconds.</summary>
    public float DelayBeforeStart { get; init; }

    protected override void OnCreated()
    {
        PopupDisplay.OpenAnimationEvent += OnOpenAnimation;
        if (PlayOnSuccess)
            PopupDisplay.SuccessAnimationEvent += Play;
        if (PlayOnNormalClose)
            PopupDisplay.CloseAnimationEvent += Play;
    }

    protected override void OnDestroyed()
    {
        PopupDisplay.OpenAnimationEvent -= OnOpenAnimation;
        PopupDisplay.SuccessAnimationEvent -= Play;
        PopupDisplay.CloseAnimationEvent -= Play;
    }

    protected abstract void Play(float totalAnimationLength);
}
