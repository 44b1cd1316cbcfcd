namespace Nimbara.Game.Tests.Story;

public sealed class StoryContentTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly MergeTreeModelList trees = MergeContent.Load().MergeGridModel.MergeTreeModelList;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheAuthoredStoryNeverStandsStill() => Faults.None(StoryContentRules.FindFaults(StoryContent.Load(trees), trees));

    [Fact]
    public void SaysWhereAStoryWould()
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
            "C001_M01: nobody asks for it.",
            "C001_M01: it completes itself, so it asks for nothing.",
            "C001_M01: credits are also spent elsewhere, so its tasks must not run out.",
            "C002_M01: its id is that of the chapter, \"_M\" and two digits.",
            "C002_M01: nobody asks for it.",
            "C002_M01: it asks for nothing that tasks pay, so there are none.",
            "C002_M01: a task asks for soup_1, which does not exist.",
            "C002_M01: each of its tasks asks for something and pays credits first.",
            "C002_M01: it cannot give RewardType: [MERGE_ITEM], int: [99], string: [chest].",
            "C002_M01: it cannot give RewardType: [UPGRADE], int: [0], string: [WINGS].",
        ], StoryContentRules.FindFaults(story, trees));
    }
}
