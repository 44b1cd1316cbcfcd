namespace Nimbara.Game.Tests.Shop;

public sealed class ShopContentTests : ContentTests
{
    [Fact]
    public void SaysWhatCannotBeBoughtOrSeen()
    {
        var shop = new ShopModel
        {
            ShopGroups =
            {
                new ShopGroupDefinition
                {
                    groupShopID = new("soup", ""),
                    ShopItems = { new ShopItemDefinition { itemShopID = new("soup", "hot"), items = { new Reward(RewardType.MERGE_ITEM, 1, "soup") } } },
                },
            },
        };
        var faults = ShopContentRules.FindFaults(shop, new LTOModel { LTOItemModels = { new LTOItemModel { LTOItemShopID = new("soup", "cold") } } }, Trees).ToList();

        Assert.All(
            [
                "soup | hot: it can never be bought.", "soup | hot: RewardType: [MERGE_ITEM], int: [1], string: [soup] has no picture.",
                "PREMIUM: no shelf sells it.", "soup | cold: the shop does not have what is on offer.",
            ],
            expected => Assert.Contains(expected, faults));
    }
}
