namespace Nimbara.Game.Tests.Merge;

public sealed class MergeContentTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void SaysWhereADeadEndIs()
    {
        var table = new DropTableModel { ID = "dull" };
        table.OddsTable.Add(new ItemOdds("soup", 2), 1);
        table.OddsTable.Add(new ItemOdds("pot", 0), 0);
        var soup = new ItemModel { ItemID = "soup_1", MergeTreeID = "soup", Level = 1, IsMaxLevel = true, EV = 1, TaskReward = 1 };
        var pot = new ItemModel
        {
            ItemID = "pot_1", MergeTreeID = "pot", Level = 1, IsMaxLevel = true, IsSpriteAvailable = true,
            TypeOfItem = ItemType.Generator, GeneratorDropTable = table, GeneratorMax = 1,
        };
        var trees = new[] { new MergeTreeModel { MergeTreeID = "soup", MergeItems = [soup] }, new MergeTreeModel { MergeTreeID = "pot", MergeItems = [pot] } };
        var start = new MergeGridDefinition { id = "start", data = { col = { new Col { Row = { new TileState { TileStatus = TileStatus.LOCKED } } } } } };
        var board = new MergeGridModel { GridSize = new(1, 1), MergeTreeModelList_Staging = new() { MergeTrees = trees }, StartingGrid = start };

        var faults = MergeContentRules.FindFaults(new MergeContent(board, new DeprecationMap())).ToList();

        Assert.All(
            [
                "merge-trees: the game needs a tree \"xp\"", "merge-trees, pot_1: it has no picture.", "merge-trees, pot_1: it is a producer and never refills.",
                "merge-trees, pot: its generators lead back to it.", "drop-tables, dull: there is no soup Lv.3.", "drop-tables, dull: pot Lv.1 never comes.",
                "drop-tables, dull: the best entry stands last.", "start, column 0, row 0: only merging opens the tile", "start: without an open producer",
                "replacements, DefaultFallback", "level-rewards, 4: there is no toolbox of level 2.",
            ],
            expected => Assert.Contains(faults, fault => fault.StartsWith(expected, StringComparison.Ordinal)));
    }

    [Fact]
    public void DescribesEveryUpgrade() => Assert.Equal(
        Enum.GetValues<UpgradeId>().Where(id => id != UpgradeId.NONE),
        Definitions.Read<UpgradesModel>("progression/upgrades").Upgrades.Select(upgrade => upgrade.UpgradeID));
}
