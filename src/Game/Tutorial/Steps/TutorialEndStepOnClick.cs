namespace Nimbara.Tutorial;

/// <summary>Ends its step when the button beside it is pressed.</summary>
public sealed class TutorialEndStepOnClick : TutorialComponent
{
    private Button? associatedButton;

    /// <summary>Whether all items of the board can be moved again afterwards.</summary>
    public bool ensureAllItemsAreMoveableAfter { get; init; }

    protected override void BeginTutorialStep()
    {
        associatedButton = Owner.Get<Button>();
        associatedButton?.Clicked.Add(OnClicked);
    }

    protected override void ExitTutorialStep() => associatedButton?.Clicked.Remove(OnClicked);

    private void OnClicked()
    {
        if (ensureAllItemsAreMoveableAfter)
            EventManager.TriggerEvent(new MergeGridSetAllItemsInteractable(true));
        Complete();
    }
}
