namespace Nimbara.Rewards;

/// <summary>Locks a part of the screen until the player has its upgrade.</summary>
public sealed class UpgradeHandlerUI(UpgradeId upgradeId) : UpgradeHandlerBase(upgradeId)
{
    private Group? canvasGroup;

    /// <summary>Whether it is also hidden until then.</summary>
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
