namespace Nimbara.Story;

/// <summary>The authored story: its chapters, companion missions and conversations.</summary>
public sealed class StoryContent
{
    private const string Characters = "story/characters";

    public required StoryModel Story { get; init; }

    /// <summary>The story that is still being written, see <see cref="PrefsUtil.DEV_STORY"/>.</summary>
    public required StoryModel Drafts { get; init; }

    public required CompanionMissionModel CompanionMissions { get; init; }

    /// <summary>All conversations, also those that no mission plays.</summary>
    public required IReadOnlyList<CutsceneModel> Cutscenes { get; init; }

    /// <param name="trees">The merge trees that missions name.</param>
    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static StoryContent Load(MergeTreeModelList trees)
    {
        var characters = Definitions.Read<CharacterModelList>(Characters).Characters;
        var cutscenes = LoadCutscenes(characters);
        DefinitionReference[] references =
        [
            ToCharacters(characters),
            DefinitionReference.To(cutscenes, cutscene => cutscene.Name),
            DefinitionReference.To(trees.MergeTrees, tree => tree.MergeTreeID),
            DefinitionReference.To(trees.MergeTrees.SelectMany(tree => tree.MergeItems), item => item.ItemID),
        ];
        return new StoryContent
        {
            Story = LoadStory("chapters", references),
            Drafts = LoadStory("drafts", references),
            CompanionMissions = Definitions.Read<CompanionMissionModel>("story/companion-missions", references),
            Cutscenes = cutscenes,
        };
    }

    /// <inheritdoc cref="Cutscenes"/>
    public static List<CutsceneModel> LoadCutscenes() => LoadCutscenes(Definitions.Read<CharacterModelList>(Characters).Characters);

    /// <summary>The player, as a character of the story.</summary>
    public static CharacterModel LoadPlayer() => Definitions.Read<CharacterModelList>(Characters).TryFindCharacter(CharacterType.PLAYER, out var player)
        ? player
        : throw new DefinitionException($"{Characters} says nothing of the player.");

    /// <summary>Messages that show all that the messenger can do.</summary>
    public static ExpositionData LoadTestExposition() =>
        Definitions.Read<ExpositionData>("story/test-exposition", ToCharacters(Definitions.Read<CharacterModelList>(Characters).Characters));

    private static List<CutsceneModel> LoadCutscenes(IReadOnlyList<CharacterModel> characters) =>
        [.. Assets.KeysWithLabel("cutscenes").SelectMany(key => Definitions.Read<List<CutsceneModel>>(key, ToCharacters(characters)))];

    private static DefinitionReference ToCharacters(IReadOnlyList<CharacterModel> characters) =>
        DefinitionReference.To(characters, character => character.CharacterType.ToString());

    /// <param name="folder">Holds a file for each chapter, in the order of their names.</param>
    private static StoryModel LoadStory(string folder, DefinitionReference[] references)
    {
        List<ChapterModel> chapters = [.. Assets.KeysWithLabel(folder).Select(key => Definitions.Read<ChapterModel>(key, references))];
        List<MissionModel> missions = [.. chapters.SelectMany(chapter => chapter.Missions)];

        // Each mission leads to the next one in the files, also from chapter to chapter.
        foreach (var (mission, next) in missions.Zip(missions.Skip(1)))
            mission.Rewards.NextMission = next;
        return new StoryModel
        {
            Chapters = chapters,
            MissionRewardsReference = [.. missions.Select(mission => new MissionRewardLookup(mission.MissionID, mission.Rewards.MissionRewards))],
        };
    }
}
