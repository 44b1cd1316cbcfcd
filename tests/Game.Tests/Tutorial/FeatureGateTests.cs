using static Nimbara.Tutorial.TutorialSequenceID;

namespace Nimbara.Game.Tests.Tutorials;

/// <summary>The tutorial keeps some things shut until it has spoken of them. Who is not taught finds them open.</summary>
public sealed class FeatureGateTests : IDisposable
{
    private readonly HeadlessOptions options = new() { DataFolder = Directory.CreateTempSubdirectory("nimbara-").FullName };

    public void Dispose() => Directory.Delete(options.DataFolder!, recursive: true);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EverythingIsOpenToWhoIsNotTaught(bool beganBeforeTheTutorial)
    {
        using (var before = GameHarness.Playing(options))
        {
            var game = GameStateManager.Instance!;
            (game.StoryState.currentChapterID, game.StoryState.currentMissionID, game.StoryState.missions) = ("C002", "C002_M01", [new MissionState { MissionID = "C002_M01", Status = StoryStateEnum.IN_PROGRESS }]);
            game.CreaturesState.SetCreatureUnlockStatus(CreatureType.BUBBLEBACK, CreatureVisibilityState.UNLOCKED);
            game.CurrencyState.Level = 9;
            foreach (var upgrade in Enum.GetValues<UpgradeId>())
                game.RewardsState.UnlockUpgrade(upgrade);
            // Somebody switched it off in the middle of every lesson.
            game.TutorialState.Sequences = [.. Enum.GetValues<TutorialSequenceID>().Select(static id => new TutorialSequenceState(id, completed: id is INTRO_SEQUENCE or MERGE_SEQUENCE, 1, isLocked: false))];
            before.Player.Wait(game.SaveAll());
            before.Player.Close();
        }

        if (beganBeforeTheTutorial)
            File.Delete(Path.Combine(options.DataFolder!, "State", "Tutorial"));
        using var now = new GameHarness(options) { HasTutorial = beganBeforeTheTutorial };
        now.Start();
        Assert.False(now.BeginToPlay());
        now.Player.Pass(2);
        EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());

        Assert.Empty(Features(now.Player).Where(static feature => !feature.IsOpen).Select(static feature => feature.Name));
    }

    private static IEnumerable<(string Name, bool IsOpen)> Features(HeadlessPlayer player)
    {
        CurrencyManager.Instance!.ShowBuyCurrencyPopUp(CurrencyType.ENERGY);
        player.Pass(0.5);
        yield return ("buying energy", Scenes.Get<PopUpController>()!.IsShowing);
        EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());

        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
        player.Pass(0.5);
        Assert.True(Newcomer.Board.Model.MergeTreeModelList.TryGetMergeItem("chest_1", out var chest));
        var tile = Newcomer.MakeRoom()!;
        tile.SetItem(chest);
        Newcomer.Board.UseChest(tile.Item, allowBoardFullPopUp: false);
        yield return ("unlocking a chest", tile.Item.IsChestUnlocking);

        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        CreatureController? giant = null;
        EventManager.TriggerEvent(new SpawnCreatureInPlayerRadiusEvent(CreatureType.BUBBLEBACK, spawnCallback: spawned => giant = spawned));
        player.Until(() => giant is not null, 30);
        EventManager.TriggerEvent(new MapCreatureSelectedEvent(giant!));
        player.Pass(1);
        var panel = Scenes.Get<CreatureInfoView>()!.DisplayPanel;
        yield return ("reaching out to a giant", panel.Action is { Interactable: true, IsActiveInScene: true });
        yield return ("reading about a giant", panel.Info.Interactable);

        (giant!.Model.SpawnSickChance, giant.IsTutorialCreature) = (102, false);
        EventManager.TriggerEvent(new UnlockUpgradeEvent(UpgradeId.UNLOCK_SICK_CREATURES));
        yield return ("giants that fall ill", giant.IsCreatureSick);

        // Only one that is well is asked questions.
        (giant.CreatureHealth.IsCreatureSick, giant.IsDroneModeCreature) = (false, true);
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.DRONE));
        DroneViewManager.Instance!.ConfigureDroneMode(giant);
        player.Pass(0.5);
        player.Tap("Research");
        player.Pass(1);
        yield return ("ending a flight", Scenes.Get<CreatureScanningView>()!.ExitScanningButton.Interactable);
    }
}
