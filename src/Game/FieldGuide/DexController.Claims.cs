using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Nimbara.UI.Dex;

// The levels that research has reached, and their rewards.
public sealed partial class DexController
{
    private const string TraitMark = "trait_";

    private readonly Dictionary<CreatureType, CreatureLevelUpQueue> creatureLevelUpQueues = [];

    public bool TryGetLevelReward(int level, CreatureType creatureType, [NotNullWhen(true)] out CreatureResearchReward? reward) =>
        Model.CreatureResearchRewardModel.TryGetLevelReward(level, creatureType, out reward);

    private Queue<int> QueueOf(CreatureType creature)
    {
        if (!creatureLevelUpQueues.TryGetValue(creature, out var waiting))
            creatureLevelUpQueues[creature] = waiting = new(CreaturesState?.Creatures.GetValueOrDefault(creature)?.LevelsToClaim);
        return waiting.Queue;
    }

    private void OnLevelUp(CreatureLevelUpEvent e)
    {
        QueueOf(e.CreatureType).Enqueue(e.Level);
        WriteQueues();
        _ = CreaturesState?.Save();
    }

    private void WriteQueues()
    {
        foreach (var (creature, waiting) in creatureLevelUpQueues)
        {
            if (CreaturesState?.Creatures.GetValueOrDefault(creature) is { } known)
                known.LevelsToClaim = [.. waiting.Queue];
        }
    }

    private void OnClaim(DexClaimLevelUpEvent e)
    {
        if (!entryDict.TryGetValue(e.EntryKey, out var entry))
            return;
        if (entry.DexEntryType != DexEntryType.CREATURE)
            Log.Warning($"Cannot claim rewards for type {entry.DexEntryType} yet!");
        else if (!QueueOf(entry.CreatureType).TryDequeue(out var level))
            Log.Warning($"Level up queue is empty for [{entry.DexEntryType}]");
        else
            Claim(entry.CreatureType, level);
    }

    private void Claim(CreatureType creature, int level)
    {
        if (!TryGetLevelReward(level, creature, out var reward))
        {
            Log.Warning($"Not adding reward to creature level up queue because could not get level reward for [{creature}] level [{level}]");
            return;
        }

        // First, because a trait among the rewards saves the creatures: if the level were still in there, it could be
        // claimed again.
        WriteQueues();
        EventManager.TriggerEvent(new RewardEvent(reward.rewards, "creature", RewardManager.RewardPopupType.Alternate));
        _ = CreaturesState?.Save();
        foreach (var trait in reward.rewards.Where(static gain => gain.RewardType == RewardType.CREATURE_TRAIT))
        {
            if (View.Exists() && entryDict.TryGetValue(creature.ToString(), out var entry))
                View.ShowEntry(entry, PageOf(trait.RewardValueString ?? ""));
        }
    }

    /// <summary>The page of a trait, by the number in its id; the first page if there is none.</summary>
    private static int PageOf(string traitId) =>
        traitId.IndexOf(TraitMark, StringComparison.Ordinal) is var mark and >= 0
        && int.TryParse(traitId.AsSpan(mark + TraitMark.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var page) ? page : 0;

    private void OnGetRewardForNextLevel(DexGetCreatureRewardForNextLevelEvent e)
    {
        if (CreatureManager.TryGetCreatureModel(e.CreatureType, out var creature) && TryGetLevelReward(DexEntry.LevelOf(creature) + 1, e.CreatureType, out var reward))
            e.Callback(reward);
    }
}
