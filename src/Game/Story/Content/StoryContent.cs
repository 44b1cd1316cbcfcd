namespace Nimbara.Story;

/// <summary>Reads the authored story: the characters, and the chapters in the order of their ids.</summary>
public static class StoryContent
{
    private const string Chapters = "chapters";

    /// <param name="trees">The merge trees that missions name.</param>
    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static StoryModel Load(MergeTreeModelList trees)
    {
        var characters = Definitions.Read<CharacterModelList>("story/characters").Characters;
        DefinitionReference[] references =
        [
            DefinitionReference.To(characters, character => character.CharacterType.ToString()),
            DefinitionReference.To(trees.MergeTrees, tree => tree.MergeTreeID),
            DefinitionReference.To(trees.MergeTrees.SelectMany(tree => tree.MergeItems), item => item.ItemID),
        ];
        List<ChapterModel> chapters = [.. Assets.KeysWithLabel(Chapters).Select(key => Definitions.Read<ChapterModel>(key, references))];
        List<MissionModel> missions = [.. chapters.SelectMany(chapter => chapter.Missions)];

        // They follow each other as they stand, also from chapter to chapter.
        foreach (var (mission, next) in missions.Zip(missions.Skip(1)))
            mission.Rewards.NextMission = next;
        return new StoryModel
        {
            Chapters = chapters,
            MissionRewardsReference = [.. missions.Select(mission => new MissionRewardLookup(mission.MissionID, mission.Rewards.MissionRewards))],
        };
    }
}
