namespace Nimbara.UI.PopUps;

/// <summary>Moves a pop-up as it comes and goes. Its <see cref="PopupDisplay"/> says when.</summary>
public abstract class PopupAnimation : Component
{
    public required PopupDisplay PopupDisplay { get; init; }

    protected override void OnCreated()
    {
        PopupDisplay.SuccessAnimationEvent += OnSuccessAnimation;
        PopupDisplay.OpenAnimationEvent += OnOpenAnimation;
        PopupDisplay.CloseAnimationEvent += OnCloseAnimation;
    }

    protected override void OnDestroyed()
    {
        PopupDisplay.SuccessAnimationEvent -= OnSuccessAnimation;
        PopupDisplay.OpenAnimationEvent -= OnOpenAnimation;
        PopupDisplay.CloseAnimationEvent -= OnCloseAnimation;
    }

    protected virtual void OnSuccessAnimation(float totalAnimationLength) { }

    protected virtual void OnCloseAnimation(float totalAnimationLength) { }

    protected virtual void OnOpenAnimation() { }
}
