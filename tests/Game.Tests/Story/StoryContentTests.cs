namespace Nimbara.Game.Tests.Story;

public sealed class StoryContentTests : ContentTests
{
    /// <summary>Who writes a mission also writes what is said about it, and the other way round.</summary>
    [Fact]
    public void NothingThatIsSaidIsForgotten()
    {
        var content = StoryContent.Load(Trees);
        var told = content.Story.Chapters.Concat(content.Drafts.Chapters).SelectMany(chapter => chapter.Missions).Concat(content.CompanionMissions.Missions)
            .SelectMany(mission => new[] { mission.IntroCutscene, mission.OutroCutscene }).Select(cutscene => cutscene?.Name);
        Assert.All(content.Cutscenes.Where(cutscene => !cutscene.Name.Contains("Leaderboard")), cutscene => Assert.Contains(cutscene.Name, told));
    }

    [Fact]
    public void SaysWhereAConversationCannotBeFollowed()
    {
        var cutscene = new CutsceneModel
        {
            Name = "Soup",
            Exposition =
            [
                new MessageData { HasImage = true, ImageAssetKey = "messages/soup", Message = "Soup!", HasAudio = true, AudioAsset = "slurp" },
                new MessageData { Message = "{soup} for {name}?", messageResponseData = new() { Responses = ["Yes.", "No.", "{}"], PopupOnResponse = "Spoon" } },
            ],
        };

        Assert.Equal(
        [
            "Soup: it begins in no chat.",
            "Soup, message 1: it is either a picture or words.",
            "Soup, message 1: there is no picture messages/soup.",
            "Soup, message 1: nobody recorded slurp.",
            "Soup, message 2: there is no room for so many answers.",
            "Soup, message 2: there is no pop-up Spoon.",
            "Soup, message 2: nothing is known of {soup}.",
        ], CutsceneRules.FindFaults([cutscene]));
    }

    [Fact]
    public void SaysWhichFeatureNoMissionOpens() =>
        Assert.Contains("UNLOCK_SHOP: no mission gives it.", StoryContentRules.FindClosedFeatures(new StoryModel()));

    [Fact]
    public void SaysWhereAStoryWouldStandStill()
    {
        var rewards = new StoryReward { MissionRewards = { new Reward(RewardType.MERGE_ITEM, 99, "chest"), new Reward(RewardType.UPGRADE, 0, "WINGS") } };
        var story = new StoryModel
        {
            Chapters =
            [
                new ChapterModel
                {
                    ChapterID = "C001",
                    Missions =
                    [
                        new MissionModel { MissionID = "C001_M01", Requirement = new CurrencyAmount(CurrencyType.COMMON, 5) },
                        new MissionModel { MissionID = "C002_M01", MissionName = "Soup", Description = "Soup!", TaskOverrides = { new MergeTaskState { Items = { new MergeTaskItemState { ItemId = "soup_1" } } } }, Rewards = rewards },
                    ],
                },
                new ChapterModel { ChapterID = "C002" },
            ],
        };

        Assert.Equal(
        [
            "C002: a chapter without missions never ends.",
            "C001_M01: nobody says what it is about.",
            "C001_M01: nobody tells the player of it.",
            "C001_M01: nobody asks for it.",
            "C001_M01: it completes itself, so it asks for nothing.",
            "C001_M01: credits are also spent elsewhere, so its tasks must not run out.",
            "C002_M01: its id is that of the chapter, \"_M\" and two digits.",
            "C002_M01: nobody tells the player of it.",
            "C002_M01: nobody asks for it.",
            "C002_M01: it asks for nothing that tasks pay, so there are none.",
            "C002_M01: a task asks for soup_1, which does not exist.",
            "C002_M01: each of its tasks asks for something and pays credits first.",
            "C002_M01: it cannot give RewardType: [MERGE_ITEM], int: [99], string: [chest].",
            "C002_M01: it cannot give RewardType: [UPGRADE], int: [0], string: [WINGS].",
        ], StoryContentRules.FindFaults(story, Trees, new CompanionMissionModel()));
    }
}
