namespace Nimbara.Tutorial;

/// <summary>Makes the player close the drawer.</summary>
public sealed class TutorialComponentStorageClosed : TutorialComponent
{
    public required Element storageButtonTransform { get; init; }

    public Button? mapButton { get; init; }

    protected override void BeginTutorialStep() => Listening.Add<ItemStorageHiddenEvent>(_ => Complete());

    protected override void EnterTutorialStep()
    {
        PointAt(storageButtonTransform);
        Darken(storageButtonTransform);
    }

    protected override void ExitTutorialStep()
    {
        mapButton?.Interactable = true;
        HideFinger();
        RemoveDarkening();
    }
}
