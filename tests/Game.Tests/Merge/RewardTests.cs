namespace Nimbara.Game.Tests.Merge;

public sealed class RewardTests : IDisposable
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-rewards-");
    private BoardGame game;

    public RewardTests() => game = Open();

    private static int ToThirdLevel => BoardGame.Levels.XPRequiredForLevel(3);

    public void Dispose()
    {
        game.Dispose();
        dataFolder.Delete(recursive: true);
    }

    [Fact]
    public void GrantsTheRestWhenOneRewardIsUnknown()
    {
        Give("", new(RewardType.MERGE_ITEM, 1, "dragon"), new(RewardType.UPGRADE, 0, "UNLOCK_DRAGONS"), new(RewardType.CREATURE, 0, "dragon"),
            new(RewardType.COMMON, -5), new(RewardType.TETHER, 0), new(RewardType.COMMON, 7));
        Assert.Equal(7, game.Wallet.GetBalance(CurrencyType.COMMON));
        Assert.Equal(0, game.Rewards.GetGiftController!.QueueSize);
    }

    [Fact]
    public void GiftsUpgradesAndLevelsOutliveTheProgram()
    {
        Give("", new(RewardType.MERGE_ITEM, 3, "tea_1"), new(RewardType.MERGE_ITEM, 3, "tea"), new(RewardType.MERGE_ITEM, 1, "parcel"),
            new(RewardType.UPGRADE, 0, "unlock_shop"), new(RewardType.XP, ToThirdLevel));

        game.Dispose();
        game = Open();

        Assert.Equal(["parcel_1", "tea_3", "tea_1"], game.Rewards.GetGiftController!.Gifts.Select(gift => gift.ItemID));
        Assert.True(game.State.RewardsState.IsUnlocked(UpgradeId.UNLOCK_SHOP));
        Assert.False(game.State.RewardsState.IsUnlocked(UpgradeId.UNLOCK_AR_MODE));
        Assert.Equal((2, 1), (game.Rewards.UnclaimedLevels, game.LevelBadge.ClaimedLevel));
    }

    [Fact]
    public void MissionsThatWerePassedGiveWhatTheSavedGameLacks()
    {
        EventManager.SubscribeEventListener<CoreCheckIfCertainMissionPassedEvent>(e => e.Callback(e.MissionId == "C001_M02"));
        var creatures = new List<CreatureType>();
        EventManager.SubscribeEventListener<EnableCreatureEvent>(e => creatures.Add(e.CreatureType));
        EventManager.TriggerEvent(new CoreStoryManagerInitializedEvent(new StoryModel
        {
            MissionRewardsReference =
            {
                new("C001_M02", [new Reward(RewardType.UPGRADE, 0, "UNLOCK_MERGE_REWARDS"), new Reward(RewardType.CREATURE, 0, nameof(CreatureType.BUBBLEBACK)), new Reward(RewardType.COMMON, 99)]),
                new("C001_M06", [new Reward(RewardType.UPGRADE, 0, "UNLOCK_MERGE_ITEM_BUBBLES"), new Reward(RewardType.CREATURE_ENABLE, 0, nameof(CreatureType.JELLY))]),
            },
        }));
        Assert.True(game.State.RewardsState.IsUnlocked(UpgradeId.UNLOCK_MERGE_REWARDS));
        Assert.False(game.State.RewardsState.IsUnlocked(UpgradeId.UNLOCK_MERGE_ITEM_BUBBLES));
        Assert.Equal([CreatureType.BUBBLEBACK], creatures);
        Assert.Equal(0, game.Wallet.GetBalance(CurrencyType.COMMON));
    }

    [Fact]
    public void AnAdPaysWhateverTheCaseOfItsType()
    {
        var energy = game.Wallet.GetBalance(CurrencyType.ENERGY);
        EventManager.TriggerEvent(new ProcessRewardFromAdEvent("", new RewardedAdUnit { RewardType = "energy", RewardValueInt = 25 }, 0));
        Assert.Equal(energy + 25, game.Wallet.GetBalance(CurrencyType.ENERGY));
    }

    [Fact]
    public void LevelsAreClaimedOneByOneTheOldestFirst()
    {
        var energy = game.Wallet.GetBalance(CurrencyType.ENERGY);
        Give("", new Reward(RewardType.XP, ToThirdLevel));
        var shown = new List<int>();
        EventManager.SubscribeEventListener<PopupShowEvent>(e =>
        {
            if (e is not PopupShowEvent<LevelUpPopupData> { PopupData.Data: var data })
                return;
            shown.Add(data.ClaimingLevelUp ? data.Level : -data.Level);
            e.SuccessCallback?.Invoke();
        });

        for (var tap = 0; tap < 3; tap++)
            game.LevelBadge.OnClicked();

        Assert.Equal([2, 3, -3], shown);
        foreach (var level in new[] { 2, 3 })
            energy += game.Wallet.TryGetLevelReward(level, out var reward) ? reward.Rewards.Where(gift => gift.RewardType == RewardType.ENERGY).Sum(gift => gift.RewardValueInt) : 0;
        Assert.Equal((0, energy), (game.Rewards.UnclaimedLevels, game.Wallet.GetBalance(CurrencyType.ENERGY)));
    }

    [Fact]
    public void ALevelWhosePopUpIsClosedUnclaimedWaitsOn()
    {
        Give("", new Reward(RewardType.XP, ToThirdLevel));
        var shown = new List<int>();
        EventManager.SubscribeEventListener<PopupShowEvent>(e =>
        {
            shown.Add(((PopupShowEvent<LevelUpPopupData>)e).PopupData!.Data.Level);
            e.CloseCallback?.Invoke();
        });

        game.LevelBadge.OnClicked();
        game.LevelBadge.OnClicked();
        Assert.Equal([2, 2], shown);
        Assert.Equal((2, 1), (game.Rewards.UnclaimedLevels, game.LevelBadge.ClaimedLevel));
    }

    /// <summary>While the content of development is played, levels give what is authored for that.</summary>
    [Fact]
    public void DevelopmentHasLevelRewardsOfItsOwn()
    {
        Assert.True(game.Wallet.TryGetLevelReward(2, out var players));
        PrefsUtil.SetBool(PrefsUtil.DEV_STORY, true);
        game.Dispose();
        game = Open();
        Assert.True(game.Wallet.TryGetLevelReward(2, out var developers));
        Assert.NotEqual(players.Rewards[0].RewardValueInt, developers.Rewards[0].RewardValueInt);
    }

    private static void Give(string context, params List<Reward> rewards) => EventManager.TriggerEvent(new RewardEvent(rewards, context));

    private BoardGame Open()
    {
        var opened = new BoardGame(new HeadlessOptions { DataFolder = dataFolder.FullName });
        opened.Player.Frame();
        return opened;
    }
}
