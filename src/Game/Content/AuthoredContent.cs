namespace Nimbara.AssetManagement;

/// <summary>What is authored of the board and the story, read while the game starts.</summary>
public sealed class AuthoredContent : Singleton<AuthoredContent>
{
    private AuthoredContent(MergeContent merge, StoryContent story) => (Merge, Story) = (merge, story);

    public MergeContent Merge { get; }

    public StoryContent Story { get; }

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static AuthoredContent Load()
    {
        var merge = MergeContent.Load();
        return new AuthoredContent(merge, StoryContent.Load(merge.MergeGridModel.MergeTreeModelList));
    }

    /// <summary>Checks all that is authored, also what is not kept here. Each fault names its place.</summary>
    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public IEnumerable<string> FindFaults()
    {
        ReadTheRest();
        var trees = Merge.MergeGridModel.MergeTreeModelList;
        var (species, objectives) = (CreatureModelCollection.Load(), SecondaryObjectiveQueueModel.Load());
        var (tutorial, draft) = (TutorialModel.Load(isDevelopment: false), TutorialModel.Load(isDevelopment: true));
        Reward[] rewards =
        [
            .. Story.Story.MissionRewardsReference.SelectMany(static mission => mission.Rewards),
            .. Story.CompanionMissions.Missions.SelectMany(static mission => mission.Rewards.MissionRewards),
            .. objectives.AllObjectives.SelectMany(static objective => objective.Rewards),
            .. Definitions.Read<LevelRewardsModel>("progression/level-rewards").LevelRewards.SelectMany(static level => level.Rewards),
        ];
        return
        [
            .. MergeContentRules.FindFaults(Merge),
            .. StoryContentRules.FindFaults(Story.Story, trees, Story.CompanionMissions),
            .. StoryContentRules.FindFaults(Story.Drafts, trees, Story.CompanionMissions),
            .. StoryContentRules.FindClosedFeatures(Story.Story),
            .. CompanionMissionRules.FindFaults(Story.CompanionMissions),
            .. CutsceneRules.FindFaults(Story.Cutscenes),
            .. TutorialContentRules.FindFaults(tutorial, Story.Story, trees),
            .. TutorialContentRules.FindFaults(draft, Story.Drafts, trees),
            .. TutorialContentRules.FindLostPlaces(tutorial),
            .. CreatureContentRules.FindFaults(species, FlightPlan.Load(), rewards),
            .. ResearchContentRules.FindFaults(species, trees),
            .. TetherContentRules.FindFaults(TetherDistributionModel.Load(), TetherItemList.Load(), rewards),
            .. SecondaryObjectiveRules.FindFaults(objectives, trees),
            .. ShopContentRules.FindFaults(Definitions.Read<ShopModel>("shop/catalogue"), Definitions.Read<LTOModel>("shop/offers"), trees),
        ];
    }

    /// <summary>Nothing has to be checked in these, but they would stop the player later if they could not be read.</summary>
    private static void ReadTheRest()
    {
        Definitions.Read<AchievementCollection>("progression/achievements");
        Definitions.Read<LevelNote[]>("progression/level-notes");
        LeaderboardContent.Load();
        CreatureResearchModel.Load();
        CreatureSpawnConfig.Load();
        CreatureWellnessVisualModel.Load();
        DynamicEnvironmentModel.Load();
        MapCameraInputModel.Load();
        PlayerLocalityInfoModel.Load();
        TrelvaneSkyOcclusionSettings.Load();
        Definitions.Read<HelpDeskContent>("support/faq");
        Definitions.Read<GameParameters>("settings/GameParameters");
        Definitions.Read<MapConfiguration>("settings/MapConfiguration");
        Definitions.Read<TrelvaneCoreSettings>("settings/TrelvaneCoreSettings");
        Definitions.Read<AppMetadata>("settings/AppMetadata");
    }
}
