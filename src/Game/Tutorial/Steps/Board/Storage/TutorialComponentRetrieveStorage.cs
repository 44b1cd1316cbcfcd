using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player take something out of the open drawer.</summary>
public sealed class TutorialComponentRetrieveStorage : TutorialComponent
{
    private static readonly Vector3 pointerOffset = new(100, 0, 0);

    public Vector3 instructionPosition { get; init; }

    public Vector3 pointerRotation { get; init; }

    /// <summary>What lies in the drawer.</summary>
    public required Element darkenRect { get; init; }

    protected override void BeginTutorialStep()
    {
        Listening.Add<ItemStorageTapEvent>(_ => Complete());
        Listening.Add<ItemStorageShownEvent>(_ => Run(PointOut()));
    }

    protected override void ExitTutorialStep()
    {
        EventManager.TriggerEvent(new TutorialHidePointerEvent(asFinger: false));
        RemoveDarkening();
    }

    private IEnumerator PointOut()
    {
        yield return Wait.EndOfFrame;
        Say(instructionPosition, darkenRect);
        EventManager.TriggerEvent(new TutorialShowPointerEvent(asFinger: false, darkenRect.Position + pointerOffset, pointerRotation, animate: false) { Target = darkenRect });
        Darken(darkenRect);
    }
}
