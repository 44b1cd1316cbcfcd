using System.Globalization;
using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Tutorial;

/// <summary>Checks that every lesson of the tutorial can be completed. Each fault names its step.</summary>
public static class TutorialContentRules
{
    public static IEnumerable<string> FindFaults(TutorialModel tutorial, StoryModel story, MergeTreeModelList trees) =>
    [
        .. tutorial.Sequences.CountBy(static sequence => sequence.ID).Where(static id => id.Value > 1).Select(static id => $"tutorial, {id.Key}: there are several."),
        .. FindUnreachable(tutorial).Select(static sequence => $"tutorial, {sequence.ID}: it waits for what never ends."),
        .. from sequence in tutorial.Sequences
           from step in sequence.Steps.Index()
           let fault = FindFault(step.Item, story, trees)
           where fault is not null
           select $"tutorial, {sequence.ID}, step {step.Index + 1}, {step.Item.stepType}: {fault}",
    ];

    /// <summary>Finds what would be shown in a step that does not exist.</summary>
    public static IEnumerable<string> FindLostPlaces(TutorialModel tutorial) => TutorialPlaces.All
        .Where(place => !tutorial.TryFindIndexes(place.Sequence, place.Step, out _))
        .Select(static place => $"tutorial, {place.Sequence}: it has no step {place.Step} to show on \"{place.On}\".");

    /// <summary>Sequences with a requirement that is missing, disabled, or requires them in turn.</summary>
    private static List<TutorialSequence> FindUnreachable(TutorialModel tutorial)
    {
        var open = tutorial.Sequences.FindAll(static sequence => sequence.IsEnabled);
        HashSet<TutorialSequenceID> done = [];
        while (open.FindAll(sequence => sequence.TutorialRequirements.TrueForAll(done.Contains)) is { Count: > 0 } next)
        {
            done.UnionWith(next.Select(static sequence => sequence.ID));
            open.RemoveAll(next.Contains);
        }

        return open;
    }

    private static string? FindFault(TutorialStep step, StoryModel story, MergeTreeModelList trees)
    {
        var missions = story.Chapters.SelectMany(static chapter => chapter.Missions);
        return step.stepType switch
        {
            UNDEFINED => "nobody knows what to do.",
            CHECK_MISSION_COMPLETED when !missions.Any(mission => mission.MissionID == step.Arg1) => $"there is no mission \"{step.Arg1}\".",
            CUTSCENE_COMPLETE when !missions.Any(mission => mission.IntroCutscene?.Name == step.Arg1) => $"no mission begins with \"{step.Arg1}\".",
            MERGE_ITEMS_WITH_ID or ITEM_GIFTED when !IsItem(step.Arg1) => $"there is no item \"{step.Arg1}\".",
            PRODUCE_ITEMS when step.Arg2.Length > 0 && !IsItem(step.Arg2) => $"there is no producer \"{step.Arg2}\".",
            HAS_AMOUNT_OF_ITEM or COMPLETE_IF_HAS_AMOUNT_OF_ITEM when !IsItem(step.Arg1) && trees.MergeTrees.All(tree => tree.MergeTreeID != step.Arg1) => $"there is no item \"{step.Arg1}\".",
            HAS_AMOUNT_OF_ITEM or COMPLETE_IF_HAS_AMOUNT_OF_ITEM when !IsCount(step.Arg2) => $"\"{step.Arg2}\" is no number of items.",
            PRODUCE_ITEMS or TAP_CHEST or MERGE_BOARD_HAS_SPACE when !IsCount(step.Arg1) => $"\"{step.Arg1}\" is no number of items.",
            AWARD_GEMS when step.Arg2 != TutorialManager.TetherSkipCost && !IsCount(step.Arg1) => $"\"{step.Arg1}\" is no number of crystals.",
            TAP_ANYWHERE when step.Arg1.Length > 0 && !float.TryParse(step.Arg1, NumberStyles.Float, CultureInfo.InvariantCulture, out _) => $"\"{step.Arg1}\" is no time in seconds.",
            SELECT_POI when step.Arg1 != TutorialComponentSelectTether.Kind => $"nobody points out a \"{step.Arg1}\".",
            _ => null,
        };

        bool IsItem(string id) => trees.TryGetMergeItem(id, out _);
    }

    private static bool IsCount(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) && count > 0;
}
