using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.State;

/// <summary>One action of the player changes several records. After a crash, either all of them are saved or none.</summary>
public sealed class CrashTests
{
    private static readonly Dictionary<string, Action<BoardGame>> deeds = new()
    {
        ["store an item"] = game =>
        {
            game.Grid.Tiles[3, 3].IsAwaitingStorage = true;
            EventManager.TriggerEvent(new MergeItemPointerUpEvent());
        },
        ["take it out"] = _ => EventManager.TriggerEvent(new ItemStorageTapEvent(0)),
        ["buy a slot"] = _ => EventManager.TriggerEvent(new ItemStorageAddSlotEvent()),
        ["unwrap a gift"] = game => game.Rewards.GetGiftController!.OnClickGift(),
        ["claim a task"] = game => game.Tasks.ClaimAnyCompletedTask(out _),
        ["complete a mission"] = game => EventManager.TriggerEvent(new CoreCompleteMissionEvent(game.Story.CurrentMissionId)),
    };

    public static TheoryData<string> Deeds => [.. deeds.Keys];

    [Theory]
    [MemberData(nameof(Deeds))]
    public void WhatADeedChangesIsWrittenAtOnce(string deed)
    {
        using var game = new BoardGame();
        Prepare(game);
        var before = game.Describe();
        var written = 0;
        StoreService.Instance!.StateSaveEnded += _ => written++;

        deeds[deed](game);
        Save(game);

        Assert.NotEqual(before, game.Describe());
        Assert.Equal(1, written);
    }

    /// <summary>A game in which every action is possible.</summary>
    private static void Prepare(BoardGame game)
    {
        game.TellStory();
        game.ClearBoard();
        game.Put("toolbox_4", 0, 0);
        foreach (var task in game.Tasks.ActiveTasks)
        {
            for (var item = 0; item < task.TaskState.Items.Count; item++)
                game.Put(task.TaskState.Items[item].ItemId, 1 + item, 1);
        }

        game.Put("tea_2", 3, 3).IsAwaitingStorage = true;
        EventManager.TriggerEvent(new MergeItemPointerUpEvent());
        game.Put("tea_3", 3, 3);
        EventManager.TriggerEvent(new AddGiftEvent(game.Item("nest_3")));
        game.Wallet.AddCurrency(CurrencyType.PREMIUM, 500);
        game.Wallet.AddCurrency(CurrencyType.COMMON, 500);
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent());
        Save(game);
    }

    private static void Save(BoardGame game)
    {
        game.Player.Frame(10);
        // No time passes while the disk is busy, so nothing else happens.
        game.Player.Until(() => StoreService.Instance!.WhenSaved().IsCompleted, seconds: 0);
    }
}
