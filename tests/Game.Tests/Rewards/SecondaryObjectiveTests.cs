using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.Rewards;

public sealed class SecondaryObjectiveTests : IDisposable
{
    private readonly BoardGame game = new();
    private readonly List<string> told = [];

    public SecondaryObjectiveTests()
    {
        game.ClearBoard();
        game.Put("toolbox_3", 0, 0);
        EventManager.SubscribeEventListener<SecondaryObjectiveStartedEvent>(e => told.Add($"{e.SecondaryObjectiveModel.ObjectiveID} {e.StartingAmount}"));
        EventManager.SubscribeEventListener<SecondaryObjectiveToggleEvent>(e => { if (!e.ToggleState) told.Add("none"); });
        EventManager.SubscribeEventListener<CoreCheckIfCertainMissionPassedEvent>(e => e.Callback(false));
    }

    public void Dispose() => game.Dispose();

    private void Begin(params SecondaryObjectiveModel[] objectives) => Scenes.Spawn(new SceneObject("Objectives")
    {
        Components = { new SecondaryObjectiveManager { ObjectiveModelQueue = new SecondaryObjectiveQueueModel { AllObjectives = objectives } } },
    });

    private static SecondaryObjectiveModel Objective(string id, string next, SecondaryObjectiveType type, string requirement, int amount = 1) => new()
    {
        ObjectiveID = id, NextObjectiveID = next, ObjectiveType = type, RequirementString = requirement, RequirementAmount = amount,
        Rewards = { new Reward(RewardType.COMMON, 10) },
    };

    private static void StartMission(string id) => EventManager.TriggerEvent(new CoreMissionStartedEvent(new MissionModel { MissionID = id }, new MissionState()));

    private static void Claim() => EventManager.TriggerEvent(new SecondaryObjectiveTryToCompleteEvent());

    private static void Research(CreatureType creature, int score = 1) => EventManager.TriggerEvent(new ResearchCompleteEvent(score, creature));

    /// <summary>"tea" needs a kitchen that is not there yet: it comes as soon as there is one, and before what follows.</summary>
    [Fact]
    public void PassesOverWhatCannotBeDoneYet()
    {
        Begin(Objective("tea", "scan", SecondaryObjectiveType.MERGE, "tea"), Objective("scan", "nurse", SecondaryObjectiveType.SCAN, "JELLY", 2),
            Objective("nurse", "", SecondaryObjectiveType.HEAL, ""));
        game.State.CreaturesState.Creatures[CreatureType.JELLY] = new CreatureSavedData { IsCreatureEnabled = true, VisibilityState = CreatureVisibilityState.UNLOCKED };
        StartMission("C000_M09");
        Assert.Empty(told);
        StartMission("C001_M01");
        Research(CreatureType.JELLY, score: 0);
        Research(CreatureType.ORCA);
        Research(CreatureType.JELLY);
        Claim();
        Assert.Equal(("scan 0", 1), (told.Single(), game.State.SecondaryObjectiveState.CurrentProgression));

        game.Put("galley_3", 2, 2);
        Research(CreatureType.JELLY);
        Research(CreatureType.JELLY);
        Claim();
        Assert.Equal((10, "tea 0"), (game.Wallet.GetBalance(CurrencyType.COMMON), told[^1]));

        game.Drag(game.Put("tea_1", 4, 4), game.Put("tea_1", 5, 4));
        Claim();
        Assert.Equal((20, "none"), (game.Wallet.GetBalance(CurrencyType.COMMON), told[^1]));

        game.State.RewardsState.UnlockUpgrade(UpgradeId.UNLOCK_SICK_CREATURES);
        StartMission("C001_M02");
        Assert.Equal("nurse 0", told[^1]);
    }

    [Fact]
    public void GoesOnAfterTheEndOfTheStory()
    {
        EventManager.SubscribeEventListener<CoreCheckIfCertainMissionPassedEvent>(e => e.Callback(e.MissionId == "C001_M01"));
        (game.State.SecondaryObjectiveState.CurrentObjectiveID, game.State.SecondaryObjectiveState.CurrentProgression) = ("any", 2);
        Begin(Objective("any", "", SecondaryObjectiveType.DISCOVER, "", 3));
        EventManager.TriggerEvent(new CoreStoryManagerInitializedEvent(new StoryModel()));
        EventManager.TriggerEvent(new CreatureUnlockEndsEvent(CreatureType.ORCA));
        Claim();
        Assert.Equal(["any 2", "none"], told);
    }

    [Fact]
    public void IsShownOnceThePlayerMaySeeIt()
    {
        Begin(Objective("scan", "", SecondaryObjectiveType.SCAN, "JELLY"));
        game.State.CreaturesState.Creatures[CreatureType.JELLY] = new CreatureSavedData { IsCreatureEnabled = true, VisibilityState = CreatureVisibilityState.UNLOCKED };
        var card = new SideObjectiveCard();
        Scenes.Spawn(new Element("Screen") { Components = { new Canvas() }, Children = { card } });
        StartMission("C001_M01");
        Assert.False(card.Active);
        EventManager.TriggerEvent(new RewardEvent(new Reward(RewardType.UPGRADE, 0, nameof(UpgradeId.UNLOCK_CHAPTER_MISSION_MARKERS))));
        Assert.True(card.Active);
    }
}
