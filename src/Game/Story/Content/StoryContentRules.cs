namespace Nimbara.Story;

/// <summary>
/// What the authored story must keep so that it never stands still. Each fault names the mission that it stands at.
/// </summary>
public static class StoryContentRules
{
    public static IEnumerable<string> FindFaults(StoryModel story, MergeTreeModelList trees, CompanionMissionModel companionMissions)
    {
        List<MissionModel> missions = [.. story.Chapters.SelectMany(chapter => chapter.Missions)];
        return
        [
            .. missions.CountBy(mission => mission.MissionID).Where(id => id.Value > 1).Select(id => $"{id.Key}: there are several."),
            .. story.Chapters.Where(chapter => chapter.Missions.Count == 0).Select(chapter => $"{chapter.ChapterID}: a chapter without missions never ends."),
            .. from chapter in story.Chapters
               from mission in chapter.Missions
               from fault in CheckNote(mission, chapter).Concat(CheckPrice(mission, mission == missions[0])).Concat(CheckTasks(mission, trees)).Concat(CheckRewards(mission, trees, companionMissions))
               select $"{mission.MissionID}: {fault}",
        ];
    }

    /// <summary>Finds features that no mission ever unlocks.</summary>
    public static IEnumerable<string> FindClosedFeatures(StoryModel story)
    {
        var given = story.MissionRewardsReference.SelectMany(mission => mission.Rewards).Where(reward => reward.RewardType == RewardType.UPGRADE)
            .Select(reward => reward.RewardValueString).ToHashSet(StringComparer.OrdinalIgnoreCase);
        return Definitions.Read<UpgradesModel>("progression/upgrades").Upgrades
            .Where(upgrade => upgrade.UpgradeType == UpgradeType.GAME && !given.Contains(upgrade.UpgradeID.ToString()))
            .Select(upgrade => $"{upgrade.UpgradeID}: no mission gives it.");
    }

    private static IEnumerable<string> CheckNote(MissionModel mission, ChapterModel chapter)
    {
        if (!mission.MissionID.StartsWith($"{chapter.ChapterID}_", StringComparison.Ordinal) || !NimbaraUtils.TryParseMissionId(mission.MissionID, out _, out _))
            yield return "its id is that of the chapter, \"_M\" and two digits.";
        if (mission.MissionName.Length == 0 || mission.Description.Length == 0)
            yield return "nobody says what it is about.";
        if (mission.IntroCutscene is null)
            yield return "nobody tells the player of it.";
        if (mission.HostCharacter is not { } host)
            yield return "nobody asks for it.";
        else if (!Assets.Has<Sprite>(host.PortraitKey(ExpressionType.Hero)))
            yield return $"{host.DisplayName} has no portrait.";
    }

    private static IEnumerable<string> CheckPrice(MissionModel mission, bool isFirst)
    {
        var completesItself = isFirst || mission.Rewards.MissionRewards.Exists(static reward => reward.RewardType == RewardType.CREATURE);
        if (completesItself && mission.Requirement.Value != 0)
            yield return "it completes itself, so it asks for nothing.";
        if (isFirst && mission.Rewards.MissionRewards.Exists(static reward => reward.RewardType != RewardType.CREATURE))
            yield return "the first mission ends unseen, so its rewards would be, too.";
        if (!completesItself && mission.Requirement is not { Type: CurrencyType.COMMON, Value: > 0 })
            yield return "it asks for nothing that tasks pay, so there are none.";
    }

    private static IEnumerable<string> CheckTasks(MissionModel mission, MergeTreeModelList trees)
    {
        if (mission.Requirement.Value > 0 && mission.TaskGenerationLimit != Tasks.MergeTaskManager.NO_TASK_LIMIT)
            yield return "credits are also spent elsewhere, so its tasks must not run out.";
        foreach (var task in mission.TaskOverrides)
        {
            foreach (var item in task.Items.Where(item => !trees.TryGetMergeItem(item.ItemId, out _)))
                yield return $"a task asks for {item.ItemId}, which does not exist.";
            if (task.Items.Count == 0 || task.TaskRewards is not [{ RewardType: RewardType.COMMON, RewardValueInt: > 0 }, ..])
                yield return "each of its tasks asks for something and pays credits first.";
        }
    }

    private static IEnumerable<string> CheckRewards(MissionModel mission, MergeTreeModelList trees, CompanionMissionModel companionMissions)
    {
        var upgrades = Definitions.Read<UpgradesModel>("progression/upgrades");
        foreach (var reward in mission.Rewards.MissionRewards)
        {
            var exists = reward.RewardType switch
            {
                RewardType.MERGE_ITEM => trees.TryGetMergeItem(new ItemID(reward.RewardValueString ?? "", reward.RewardValueInt), out _),
                RewardType.COMPANION_MISSION => companionMissions.Missions.Any(companion => companion.MissionID == reward.RewardValueString),
                RewardType.UPGRADE => upgrades.TryGetUpgrade(reward.RewardValueString, out _),
                RewardType.CREATURE or RewardType.CREATURE_ENABLE => reward.TryGetCreatureType(out _),
                _ => !reward.IsCurrency || reward.RewardValueInt > 0,
            };
            if (!exists)
                yield return $"it cannot give {reward}.";
        }
    }
}
