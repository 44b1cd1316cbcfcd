namespace Nimbara.Rewards;

/// <summary>Shows one set of objects once the player has an upgrade, and another set until then.</summary>
public class UpgradeHandlerBase(UpgradeId upgradeId) : Component
{
    private Action? stopListening;

    public UpgradeId UpgradeId => upgradeId;

    public bool IsUnlocked { get; private set; }

    public List<SceneObject> ActivatedObjectsWhenUpgradeUnlocked { get; } = [];

    public List<SceneObject> ActivatedObjectsWhenUpgradeLocked { get; } = [];

    public ActionList OnUpgradeUnlocked { get; } = [];

    public ActionList OnUpgradeLocked { get; } = [];

    /// <summary>Shows it unlocked. The saved game stays as it is.</summary>
    public void Debug_UnlockThisUpgrade() => EventManager.TriggerEvent(new UnlockUpgradeEvent(upgradeId));

    protected override void OnEnabled()
    {
        IsUnlocked = Upgrades.IsOpen(upgradeId);
        HandleCurrentLockState(IsUnlocked);
        if (!IsUnlocked)
            stopListening = EventManager.SubscribeEventListener<UnlockUpgradeEvent>(OnUnlockUpgrade);
    }

    protected override void OnDisabled() => StopListening();

    protected virtual void HandleCurrentLockState(bool isUnlocked)
    {
        (isUnlocked ? OnUpgradeUnlocked : OnUpgradeLocked).Invoke();
        var (shown, hidden) = isUnlocked
            ? (ActivatedObjectsWhenUpgradeUnlocked, ActivatedObjectsWhenUpgradeLocked)
            : (ActivatedObjectsWhenUpgradeLocked, ActivatedObjectsWhenUpgradeUnlocked);
        hidden.ForEach(static target => target.Active = false);
        shown.ForEach(static target => target.Active = true);
    }

    private void OnUnlockUpgrade(UnlockUpgradeEvent e)
    {
        if (e.UpgradeId != upgradeId)
            return;
        StopListening();
        IsUnlocked = true;
        HandleCurrentLockState(true);
    }

    private void StopListening()
    {
        stopListening?.Invoke();
        stopListening = null;
    }
}
