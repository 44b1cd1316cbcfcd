using Nimbara.Game.Tests.Merge;
using Nimbara.Game.Tests.Services;

namespace Nimbara.Game.Tests.Story;

/// <summary>What authored cut-scenes, creatures and events out of turn do to a small story.</summary>
public sealed class StoryControllerTests : IDisposable
{
    private readonly BoardGame game = new();
    private readonly List<string> heard = [];

    public StoryControllerTests()
    {
        EventManager.SubscribeEventListener<CoreMissionStartedEvent>(e => heard.Add($"start {e.MissionModel.MissionID} {e.MissionState.Status}"));
        EventManager.SubscribeEventListener<CoreMissionIntroCompleteEvent>(e => heard.Add($"told {e.MissionModel.MissionID}"));
        EventManager.SubscribeEventListener<CoreMissionOutroCompletedEvent>(_ => heard.Add("outro"));
        EventManager.SubscribeEventListener<CoreCompleteChapterEvent>(e => heard.Add($"end of {e.ChapterId}"));
        EventManager.SubscribeEventListener<RewardEvent>(e => heard.Add($"pay {e.Rewards[0].RewardValueInt} {e.RewardPopupType}"));
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, "outro, pay 1 Alternate, end of A, start B_1 NEW, told B_1")]
    [InlineData(false, "pay 1 None, outro, end of A, start B_1 NEW, told B_1")]
    public void ACompleteMissionIsPaidOnceAndLeadsOn(bool hasCutscenes, string expected)
    {
        var events = new HeardEvents();
        GameParameters.Instance!.EnableCutscenes = hasCutscenes;
        Tell(Mission("A_1", 10, new Reward(RewardType.ENERGY, 1)), Mission("B_1", 10));
        Give(15);
        heard.Clear();
        Complete("A_1");
        Complete("A_1");

        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Equal(5, game.Wallet.GetBalance(CurrencyType.COMMON));
        Assert.Single(events.Lines, "complete_mission mission_type=STORY mission_id=A_1");
    }

    [Fact]
    public void WithoutTheMoneyNothingChanges()
    {
        Tell(Mission("A_1", 10, new Reward(RewardType.ENERGY, 1)), Mission("B_1", 10));
        var ratio = 0f;
        EventManager.SubscribeEventListener<CoreMissionBalanceEvent>(e => ratio = e.CompletionRatio);
        Give(9);
        heard.Clear();
        Complete("A_1");
        Complete("A_9");

        Assert.Empty(heard);
        Assert.Equal(("A_1", 9f, 0.9f), (game.Story.CurrentMissionId, game.Wallet.GetBalance(CurrencyType.COMMON), ratio));
    }

    /// <summary>The reward is a creature: the mission is complete when that one, and no other, has been revealed.</summary>
    [Fact]
    public void AMissionWaitsForItsOwnCreature()
    {
        Tell(Mission("A_1", 10), Mission("B_1", 0, new Reward(RewardType.CREATURE, 2, nameof(CreatureType.ORCA))), Mission("C_1", 10));
        Give(10);
        Complete("A_1");
        heard.Clear();
        EventManager.TriggerEvent(new CoreStartStoryEvent());
        Assert.Contains("pay 2 None", heard);
        heard.Clear();

        EventManager.TriggerEvent(new CreatureUnlockEndsEvent(CreatureType.JELLY));
        Assert.Empty(heard);
        EventManager.TriggerEvent(new CreatureUnlockEndsEvent(CreatureType.ORCA));
        Assert.Equal(["outro", "end of B", "start C_1 NEW", "told C_1"], heard);
    }

    /// <summary>The game was closed before the player set off to meet a giant: it still comes before the story tells of it.</summary>
    [Fact]
    public void AGiantIsMetBeforeItsMissionEnds()
    {
        game.State.StoryState = new StoryState { currentChapterID = "B", currentMissionID = "B_1", missions = { new MissionState { MissionID = "B_1", Status = StoryStateEnum.IN_PROGRESS } } };
        Tell(Mission("B_1", 0, new Reward(RewardType.CREATURE, 2, nameof(CreatureType.ORCA))), Mission("C_1", 10));
        var popups = new List<PopupShowEvent>();
        EventManager.SubscribeEventListener<PopupShowEvent>(popups.Add);
        heard.Clear();

        EventManager.TriggerEvent(new CoreOpenMissionPopupEvent());
        popups[0].SuccessCallback!();
        EventManager.TriggerEvent(new CoreOpenMissionPopupEvent());
        popups[1].SuccessCallback?.Invoke();

        Assert.Equal(["pay 2 Alternate"], heard);
        Assert.All(popups, static popup => Assert.Equal(StoryController.GO, popup.ButtonText));
    }

    /// <summary>The program ended while the host spoke, and nobody speaks any more.</summary>
    [Fact]
    public void AMissionOpensWithoutItsIntro()
    {
        GameParameters.Instance!.EnableCutscenes = false;
        game.State.StoryState = new StoryState { currentChapterID = "A", currentMissionID = "A_1", missions = { new MissionState { MissionID = "A_1", Status = StoryStateEnum.NEW } } };
        Tell(Mission("A_1", 10));
        var opened = 0;
        EventManager.SubscribeEventListener<PopupShowEvent>(_ => opened++);
        EventManager.TriggerEvent(new CoreOpenMissionPopupEvent());
        Assert.Equal(1, opened);
    }

    private void Tell(params MissionModel[] missions)
    {
        foreach (var (mission, next) in missions.Zip(missions.Skip(1)))
            mission.Rewards.NextMission = next;
        game.Story.StoryModel = new StoryModel { Chapters = [.. missions.Select(mission => new ChapterModel { ChapterID = mission.MissionID[..1], Missions = [mission] })] };
        game.TellStory();
    }

    private static MissionModel Mission(string id, float price, params List<Reward> rewards) => new()
    {
        MissionID = id, Requirement = new CurrencyAmount(CurrencyType.COMMON, price), Rewards = new StoryReward { MissionRewards = rewards },
        IntroCutscene = new CutsceneModel(), OutroCutscene = new CutsceneModel(),
    };

    private static void Give(float credits) => EventManager.TriggerEvent(new CurrencyAddEvent(new CurrencyAmount(CurrencyType.COMMON, credits)));

    private static void Complete(string id) => EventManager.TriggerEvent(new CoreCompleteMissionEvent(id));
}
