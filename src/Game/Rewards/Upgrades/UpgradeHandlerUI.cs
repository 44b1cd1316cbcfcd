namespace Nimbara.Rewards;

/// <summary>Lets nobody touch a part of the screen before its upgrade is there.</summary>
public sealed class UpgradeHandlerUI(UpgradeId upgradeId) : UpgradeHandlerBase(upgradeId)
{
    private Group? canvasGroup;

    /// <summary>Until then it is not even seen.</summary>
    public bool IsHidden { get; init; }

    protected override void OnCreated() => canvasGroup = Owner.Get<Group>() ?? Owner.Add(new Group());

    protected override void HandleCurrentLockState(bool isUnlocked)
    {
        if (canvasGroup is { } group)
        {
            if (IsHidden)
                group.Opacity = isUnlocked ? 1 : 0;
            (group.BlocksTouches, group.Interactable) = (isUnlocked, isUnlocked);
        }

        base.HandleCurrentLockState(isUnlocked);
    }
}
