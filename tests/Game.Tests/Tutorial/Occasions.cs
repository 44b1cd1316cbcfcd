using static Nimbara.Tutorial.TutorialSequenceID;

namespace Nimbara.Game.Tests.Tutorials;

/// <summary>What happens in the game when the moment of a lesson has come. Other lessons come with the story.</summary>
internal static class Occasions
{
    public static void Bring(this Newcomer newcomer, TutorialSequenceID lesson)
    {
        // Nobody leaves a flight for it.
        newcomer.Until(static () => Scenes.Get<GameModeManager>()?.CurrentGameMode is not GameMode.DRONE, 300);
        var board = Newcomer.Board;
        switch (lesson)
        {
            case ENERGY_SEQUENCE:
                CurrencyManager.Instance!.ShowBuyCurrencyPopUp(CurrencyType.ENERGY);
                break;
            case GENERATOR_SPEED_UP_SEQUENCE:
                var toolbox = board.MergeGrid.GetGeneratorTiles(false, false)[0].Item;
                CurrencyManager.Instance!.AddCurrency(CurrencyType.ENERGY, 100);
                while (toolbox.HasProducedItems)
                {
                    Newcomer.MakeRoom();
                    Assert.True(board.ClaimItemFromProducer(toolbox, allowBoardFullPopUp: false));
                }

                break;
            case GENERATOR_UPGRADE_SEQUENCE:
                newcomer.Put("toolbox_3", 2);
                // Who sees at once what to do with them needs no lesson.
                newcomer.Player.Pass(1);
                break;
            case STORAGE_SEQUENCE:
                newcomer.Put("beacon_1", board.MergeGrid.GetEmptyTilesCount());
                EventManager.TriggerEvent(new MergeGridFullEvent());
                break;
            case BUBBLE_SEQUENCE:
                Assert.True(board.Model.MergeTreeModelList.TryGetMergeItem("gauge_5", out var item));
                var tile = Newcomer.MakeRoom()!;
                tile.SetItem(item, new ItemState { IsBubble = true });
                EventManager.TriggerEvent(new MergeGridBubbleSpawnedEvent(tile.Item));
                break;
            case LEVEL_UP_SEQUENCE:
                CurrencyManager.Instance!.AddCurrency(CurrencyType.XP, 500);
                break;
            case LEADERBOARD_SEQUENCE:
                EventManager.TriggerEvent(new OpenLeaderboardEvent(LeaderboardId.END_GAME));
                break;
            case CREATURE_DISCOVERY_SEQUENCE:
                newcomer.Player.Phone.Permissions.Decide(Permissions.Camera, PermissionAnswer.Granted);
                newcomer.Go(GameMode.AR);
                newcomer.Player.Pass(2);
                newcomer.Go(GameMode.MAP);
                break;
            case WELLNESS_MAKE_LEVEL_3_WELLY_SEQUENCE or WELLNESS_GAME_SEQUENCE:
                newcomer.Put("wellies_4", 2);
                break;
        }
    }
}
