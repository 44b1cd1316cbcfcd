namespace Nimbara.Rewards;

// Grants upgrades, including those that are missing from a saved game.
public sealed partial class RewardManager
{
    private static readonly UpgradesModel none = new();

    private static UpgradesModel upgradesModel => ContentSet.TryLoad<UpgradesModel>("progression/upgrades", out var upgrades) ? upgrades : none;

    public void RewardUpgrade(Upgrade upgrade)
    {
        Log.Info($"{LogTag} Unlock upgrade {upgrade.UpgradeID}:{upgrade.DisplayName}");
        GameStateManager.Instance?.RewardsState.UnlockUpgrade(upgrade.UpgradeID);
        EventManager.TriggerEvent(new UnlockUpgradeEvent(upgrade.UpgradeID));
        AnalyticsService.Current.TrackReceiveUpgrade(upgrade.UpgradeID.ToString(), upgrade.DisplayName, upgrade.UpgradeType.ToString());
        Save();
    }

    private void DEBUG_OnLockUpgrade(DEBUG_LockUpgradeEvent e)
    {
        GameStateManager.Instance?.RewardsState.DEBUG_LockUpgrade(e.UpgradeId);
        Save();
    }

    /// <summary>Grants rewards of completed missions again if they are missing from the saved game.</summary>
    private void ValidateUpgrades(StoryModel? storyModel)
    {
        if (storyModel is null)
        {
            Log.Error($"{LogTag} Unable to validate story rewards.");
            return;
        }

        Log.Info($"{LogTag} Validate Upgrades - Start {Clock.RealTime}");
        foreach (var mission in storyModel.MissionRewardsReference)
        {
            foreach (var reward in mission.Rewards)
            {
                if (reward.RewardType == RewardType.UPGRADE)
                    ValidateUpgrade(reward, mission.MissionId);
                else if (reward.RewardType is RewardType.CREATURE_ENABLE or RewardType.CREATURE)
                    ValidateCreature(reward, mission.MissionId);
            }
        }

        Log.Info($"{LogTag} Validate Upgrades - End {Clock.RealTime}");
    }

    private void ValidateUpgrade(Reward reward, string missionId)
    {
        if (!upgradesModel.TryGetUpgrade(reward.RewardValueString, out var upgrade))
        {
            Log.Warning($"{LogTag} Unable to find upgrade [{reward.RewardValueString}].");
        }
        else if (!Upgrades.IsOpen(upgrade.UpgradeID) && HasPassed(missionId))
        {
            Log.Info($"{LogTag} Awarding upgrade upon validation check [{upgrade.UpgradeID}]");
            RewardUpgrade(upgrade);
        }
    }

    private static void ValidateCreature(Reward reward, string missionId)
    {
        if (!reward.TryGetCreatureType(out var creature))
        {
            Log.Warning($"{LogTag} Unable to find creature [{reward.RewardValueString}].");
        }
        else if (GameStateManager.Instance?.CreaturesState.IsCreatureEnabled(creature) == false && HasPassed(missionId))
        {
            Log.Info($"{LogTag} Awarding creature enable upon validation check [{creature}] because on or passed [{missionId}]");
            EventManager.TriggerEvent(new EnableCreatureEvent(creature, MissionContext));
        }
    }

    private static bool HasPassed(string missionId)
    {
        var hasPassed = false;
        EventManager.TriggerEvent(new CoreCheckIfCertainMissionPassedEvent(missionId, answer => hasPassed = answer));
        return hasPassed;
    }
}
