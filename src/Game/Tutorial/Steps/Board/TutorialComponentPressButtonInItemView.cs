using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player press a button of the panel that describes the selected item. Sits on the button.</summary>
public sealed class TutorialComponentPressButtonInItemView : TutorialPresentation
{
    private Button? associatedButton;

    public Vector3 instructionOffset { get; init; } = new(-140, 210, 0);

    public bool ensureAllItemsInteractableAfterComplete { get; init; }

    protected override void BeginTutorialStep()
    {
        associatedButton = Owner.Get<Button>();
        associatedButton?.Clicked.Add(OnClicked);
    }

    protected override IEnumerator Show()
    {
        yield return Wait.Seconds(0.25);
        Say(Owner.Position + instructionOffset, Element);
        PointAt(Element);
        Darken(Element, Owner.Get<Picture>()?.Sprite, follows: true);
    }

    protected override void ExitTutorialStep()
    {
        associatedButton?.Clicked.Remove(OnClicked);
        HideFinger();
        RemoveDarkening();
    }

    private void OnClicked()
    {
        Complete();
        if (ensureAllItemsInteractableAfterComplete)
            EventManager.TriggerEvent(new MergeGridSetAllItemsInteractable(true));
    }
}
