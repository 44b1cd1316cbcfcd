using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Darkens all but the element that it sits on.</summary>
public sealed class TutorialComponentDarken : TutorialPresentation
{
    /// <summary>The form of the window; that of the element's own picture when null.</summary>
    public Sprite? MaskSprite { get; init; }

    public Vector3 Offset { get; init; }

    public float ScaleMultiplier { get; init; } = 1;

    public float ExtraWaitTimeInSeconds { get; init; }

    public bool FollowTransform { get; init; }

    protected override IEnumerator Show()
    {
        yield return Wait.EndOfFrame;
        if (ExtraWaitTimeInSeconds > 0)
            yield return Wait.RealSeconds(ExtraWaitTimeInSeconds);
        // It may lie further down a list.
        Owner.GetInParents<ScrollView>()?.Reveal(Element);
        EventManager.TriggerEvent(new TutorialDarkenEvent(Element, MaskSprite ?? Owner.Get<Picture>()?.Sprite, Offset, ScaleMultiplier, FollowTransform));
    }

    protected override void ExitTutorialStep() => RemoveDarkening();
}
