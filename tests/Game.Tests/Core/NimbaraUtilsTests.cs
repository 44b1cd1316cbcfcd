namespace Nimbara.Game.Tests.Core;

public sealed class NimbaraUtilsTests
{
    [Theory]
    [InlineData("C012_M07", true, 12, 7)]
    [InlineData("C0x2_M07", false, 0, 7)]
    [InlineData("C012_M7", false, 0, 0)]
    [InlineData("", false, 0, 0)]
    [InlineData(null, false, 0, 0)]
    public void ReadsMissionIds(string? id, bool isRead, int chapter, int mission) =>
        Assert.Equal((isRead, chapter, mission), (NimbaraUtils.TryParseMissionId(id, out var c, out var m), c, m));

    [Fact]
    public void NamesMissionsAndPictures()
    {
        Assert.Equal("C003_M04", NimbaraUtils.MissionToString(3, 4));
        Assert.Equal("C1234_M05", NimbaraUtils.MissionToString(1234, 5));
        Assert.Equal("MergeItems_wood[wood_3]", NimbaraUtils.GenerateItemSpriteAssetKey("wood", 3));
        Assert.Equal("MergeItems_gem_blue[gem_blue_5]", NimbaraUtils.GenerateItemSpriteAssetKey("gem_blue_5"));
        Assert.Equal("", NimbaraUtils.GenerateItemSpriteAssetKey("gem"));
    }

    [Fact]
    public void FindsAnItemAndWarnsOnlyOfAnUnknownTree()
    {
        using var player = new HeadlessPlayer();
        var match = new ItemModel { MergeTreeID = "beacon", Level = 1 };
        MergeTreeModel[] trees = [new() { MergeTreeID = "beacon", MergeItems = [match] }];

        Assert.Same(match, NimbaraUtils.FindItemModelWithID(trees, new ItemID("beacon", 1)));
        Assert.Null(NimbaraUtils.FindItemModelWithID(trees, new ItemID("beacon", 2)));
        Assert.Empty(player.LogLines);
        Assert.Null(NimbaraUtils.FindItemModelWithID(trees, new ItemID("kite", 2)));
        Assert.Equal("Cannot find item with itemID: kite-2", Assert.Single(player.LogLines).Text);
    }
}
