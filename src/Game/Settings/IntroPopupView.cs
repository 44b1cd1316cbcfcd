using System.Collections;

namespace Nimbara.UI.PopUps;

/// <summary>Pictures that slowly come nearer and dissolve into each other, with a button at their end.</summary>
public sealed class IntroPopupView : Component
{
    private readonly Queue<IntroPopupSlide> slideQueue = [];

    /// <summary>From 1 to 3.</summary>
    public float ZoomInAmount { get; init; } = 1.25f;

    public required IReadOnlyList<IntroPopupSlide> Slides { get; init; }

    public required Picture CurrentSlideImage { get; init; }

    /// <summary>Shows the previous slide above the current one while it fades out.</summary>
    public required Picture LastSlideImage { get; init; }

    public required Button ContinueButton { get; init; }

    /// <summary>Shows the next picture at once.</summary>
    public void SkipSlide()
    {
        StopRoutines();
        Tweens.Kill(this, complete: true);
        Run(ShowSlides());
    }

    protected override void OnStarted()
    {
        ContinueButton.Owner.Active = false;
        foreach (var slide in Slides)
            slideQueue.Enqueue(slide);
        Run(ShowSlides());
    }

    private IEnumerator ShowSlides()
    {
        LastSlideImage.Color = Color.Clear;
        LastSlideImage.Owner.LocalScale = new Vector3(ZoomInAmount);
        IntroPopupSlide? previous = null;
        while (slideQueue.TryDequeue(out var slide))
        {
            CurrentSlideImage.Key = slide.SlideImage;
            CurrentSlideImage.Owner.LocalScale = Vector3.One;
            if (previous is { FadesOut: true })
            {
                LastSlideImage.Key = previous.SlideImage;
                LastSlideImage.Color = Color.White;
                LastSlideImage.ColorTo(Color.Clear, previous.FadeOutTimeInSeconds).Owner(this).RealTime();
                yield return Wait.RealSeconds(previous.FadeOutTimeInSeconds);
            }

            if (slide.ZoomsIn)
                CurrentSlideImage.Owner.ScaleTo(ZoomInAmount, slide.TimeToShowInSeconds).Owner(this).RealTime();
            yield return Wait.RealSeconds(slide.TimeToShowInSeconds);
            previous = slide;
        }

        CurrentSlideImage.Owner.LocalScale = new Vector3(ZoomInAmount);
        ContinueButton.Owner.Active = true;
    }
}
