using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.Tutorials;

/// <summary>Steps that no lesson uses yet.</summary>
public sealed class StepTests : IDisposable
{
    private readonly BoardGame game = new();
    private readonly TutorialStep step = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("bubble", "toolbox_4")]
    [InlineData("chest", "chest_2")]
    [InlineData("generator", "galley_3")]
    public void SelectsAgainWhatTheStepIsAboutWhenItGoesOn(string subject, string item)
    {
        game.ClearBoard();
        game.Put("chest_2", 1, 1);
        game.Put("toolbox_4", 2, 2, state: new ItemState { IsBubble = true });
        game.Put("galley_3", 3, 3, state: PlayedBoard.Empty(0));
        game.Put("toolbox_3", 4, 4);
        game.Put("chest_2", 5, 5, TileStatus.LOCKED);
        var selected = new List<string>();
        EventManager.SubscribeEventListener<MergeItemSelectedEvent>(e => selected.Add(e.Item.Model!.ItemID));
        TutorialComponent resuming = subject switch
        {
            "bubble" => new TutorialComponentSelectBubbleOnRestart(),
            "chest" => new TutorialComponentSelectChestOnRestart(),
            _ => new TutorialComponentSelectEmptyProducerOnRestart(),
        };
        Scenes.Spawn(new SceneObject { Components = { resuming } });
        resuming.Register(isCompleted: false, step);
        Assert.Empty(selected);
        resuming.Register(isCompleted: false, step);
        Assert.Equal([item], selected);
    }

    [Theory]
    [InlineData("tea_1", 1)]
    [InlineData("wellies_2", 0)]
    public void GivesOnlyWhatIsMissingAndMakesRoomForIt(string present, int gifts)
    {
        game.ClearBoard();
        game.Put(present, 1, 1, TileStatus.LOCKED);
        game.Put("bake_2", 2, 2);
        game.Put("bake_3", 3, 3, TileStatus.HIDDEN);
        var done = 0;
        EventManager.SubscribeEventListener<TutorialStepCompleteEvent>(_ => done++);
        var before = game.Rewards.GetGiftController!.QueueSize;
        var giving = new TutorialComponentGiftItem
        {
            itemToGift_Staging = game.Item("wellies_1"), mergeTreeItemIDToSerach = "wellies",
            mergeTreeItemIDToRemove = ["", "bake"], itemToExpireInto__Staging = game.Item("xp_1"),
        };
        Scenes.Spawn(new SceneObject { Components = { giving } });
        giving.Register(isCompleted: false, step);
        Assert.Equal((before + gifts, 1), (game.Rewards.GetGiftController.QueueSize, done));
        Assert.Equal([present, "xp_1", "xp_1"], new[] { 1, 2, 3 }.Select(at => game.Grid.Tiles[at, at].Item.Model!.ItemID));
        Assert.True(game.State.RewardsState.IsUnlocked(UpgradeId.UNLOCK_SICK_CREATURES));
    }

    [Fact]
    public void PaysAndSetsTheScreenUpEachTimeItIsEntered()
    {
        var told = new List<string>();
        EventManager.SubscribeEventListener<CoreSetTopBarVisibleEvent>(e => told.Add($"top {e.IsVisible}"));
        EventManager.SubscribeEventListener<CoreSetBottomBarInteractableEvent>(e => told.Add($"bottom {e.IsEnabled}"));
        EventManager.SubscribeEventListener<MergeSetItemsSellableEvent>(e => told.Add($"selling {e.CanSell}"));
        var balance = game.Wallet.GetBalance(CurrencyType.COMMON);
        TutorialComponent[] all =
        [
            new TutorialComponentGiveCurrency { currencyAmount = new(CurrencyType.COMMON, 5) },
            new TutorialComponentSetItemsSellable { canSellOnEnter = false },
            new TutorialComponentChangeUIBarState { ChangeTopBar = true, ChangeBottomBar = true, BottomBarInteractable = true, ChangeStateOnExit = true },
        ];
        var owner = Scenes.Spawn(new SceneObject());
        Array.ForEach(all, component => owner.Add(component));
        Array.ForEach(all, component => component.Register(isCompleted: false, step));
        Assert.Equal(balance + 5, game.Wallet.GetBalance(CurrencyType.COMMON));
        Assert.Equal(["selling False", "top False", "bottom True"], told);
    }
}
