namespace Nimbara.Debug;

public sealed class ItemCheatsTemplate : PopupFrame
{
    public ItemCheatsTemplate()
    {
        var (trees, levels, spawn) = (new ToolChoice("Merge tree"), new ToolChoice("Level"), new ToolAction("Spawn"));
        var card = new ToolCard("Any item", trees, levels, spawn);
        Show(card, card.Title);
        Components.Add(new ItemCheatsPopup
        {
            ItemMergeTreeDropDown = trees.DropDown, ItemLevelDropDown = levels.DropDown, SpawnButton = spawn.Button,
            MergeTreeModelList = (AuthoredContent.Instance?.Merge ?? MergeContent.Load()).MergeGridModel.MergeTreeModelList,
        });
    }
}
