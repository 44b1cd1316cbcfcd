namespace Nimbara.Game.Tests.Debug;

public sealed class CheatTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewTreeBeginsAtItsFirstLevel()
    {
        var gifts = new List<ItemModel?>();
        EventManager.SubscribeEventListener<AddGiftEvent>(e => gifts.Add(e.GiftItemModel));
        Open(PopupTemplateType.ItemCheatPopup);
        var cheats = Scenes.Get<ItemCheatsPopup>()!;
        var trees = cheats.MergeTreeModelList.MergeTrees;

        game.Player.Tap("Spawn");
        cheats.ItemLevelDropDown.Value = 3;
        game.Player.Tap("Spawn");
        cheats.ItemMergeTreeDropDown.Value = 1;
        game.Player.Tap("Spawn");

        Assert.Equal([trees[0].MergeItems[0], trees[0].MergeItems[3], trees[1].MergeItems[0]], gifts);
    }

    [Fact]
    public void ResearchGoesToTheNextLevelAndAtTheLastOneByAPoint()
    {
        var species = CreatureManager.Instance!.Creatures[0];
        var state = GameStateManager.Instance!.CreaturesState;
        state.SetCreatureUnlockStatus(species.CreatureID, CreatureVisibilityState.HIDDEN);
        var (gained, traits) = (new List<int>(), new List<string>());
        EventManager.SubscribeEventListener<ResearchCompleteEvent>(e => gained.Add(e.ResearchScore));
        EventManager.SubscribeEventListener<CreatureTraitUnlockEvent>(e => traits.Add(e.CreatureTraitId));
        Open(PopupTemplateType.CreatureLevelUpMenuDebugPopup);
        var cheats = Scenes.Get<CreatureLevelUpDebugPopupUp>()!;

        cheats.LevelUpButtonOnClick();
        Assert.Empty(gained);
        cheats.UnlockAllTraits();
        Assert.Equal(species.Traits.Select(static trait => trait.TraitID), traits);

        state.SetCreatureUnlockStatus(species.CreatureID, CreatureVisibilityState.UNLOCKED);
        var levels = species.CreatureLevels;
        state.SetCreatureResearchScore(species.CreatureID, levels.ResearchScoreRequiredForLevel(2) - 2);
        cheats.LevelUpButtonOnClick();
        state.SetCreatureResearchScore(species.CreatureID, levels.ResearchScoreRequiredForLevel(levels.MaxLevel));
        cheats.LevelUpButtonOnClick();
        cheats.MaxLevelButtonOnClick();
        Assert.Equal([2, 1, 1], gained);
    }

    private void Open(PopupTemplateType kind)
    {
        EventManager.TriggerEvent(new PopupShowEvent(kind));
        game.Player.Pass(1);
    }
}
