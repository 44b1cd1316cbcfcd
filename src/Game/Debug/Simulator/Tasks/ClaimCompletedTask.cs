namespace Nimbara.Simulator;

/// <summary>Hands over items that are asked for, from the board or the storage.</summary>
public sealed class ClaimCompletedTask : WantingTask
{
    protected override BehaviourStatus OnUpdate() => Told(HelpCompanion() || Claim() || BringWanted());

    private bool HelpCompanion()
    {
        if (StoryManager.Value?.CompanionMissionController is not { } companion || WantedByCompanion is not [var first, ..])
            return false;
        return OpenItems.Where(tile => !tile.Item.IsBubble && tile.Item.Model == first.Item).ToList()
            .Exists(tile => tile.Item.ForceItemToCompanionMission(companion.View) && companion.ClaimCurrentMissionRewards());
    }

    private bool Claim()
    {
        MergeTaskManager.Value!.ClaimAnyCompletedTask(out var success);
        return success;
    }

    private bool BringWanted()
    {
        if (Board.MergeGrid.GetEmptyTilesCount() == 0)
            return false;
        var wanted = WantedByTasks.ToList();
        foreach (var item in Storage.GetStoredItems().Where(wanted.Contains).ToList())
        {
            var index = Storage.GetStoredItems().ToList().IndexOf(item);
            if (index >= 0 && Board.GetItemFromStorageToGrid(index, allowBoardFullPopUp: false) && Claim())
                return true;
        }

        return false;
    }
}
