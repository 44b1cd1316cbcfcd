namespace Nimbara.Tutorial;

/// <summary>Selects a chest that takes time to open again.</summary>
public sealed class TutorialComponentSelectChestOnRestart : TutorialSelectionOnRestart
{
    protected override bool IsMeant(ItemController item) => item.Model is { IsChest: true, ChestUnlockSeconds: > 0 };
}
