namespace Nimbara.Debug;

/// <summary>Gives any merge item, chosen by its tree and its level.</summary>
public sealed class ItemCheatsPopup : Component
{
    private MergeTreeModel? selectedMergeTree;
    private int selectedLevel = 1;

    public required DropDown ItemMergeTreeDropDown { get; init; }

    public required DropDown ItemLevelDropDown { get; init; }

    public required Button SpawnButton { get; init; }

    /// <summary>The trees to choose from.</summary>
    public required MergeTreeModelList MergeTreeModelList { get; init; }

    public void ConfigDropdown()
    {
        ItemMergeTreeDropDown.Options.Clear();
        ItemMergeTreeDropDown.Options.AddRange(MergeTreeModelList.MergeTrees.Select(static tree => tree.MergeTreeID));
        ItemMergeTreeDropDown.SetQuietly(0);
        ItemMergeTreeDropDown.Changed += ChooseMergeTree;
        ItemLevelDropDown.Changed += ChangeLevel;
        SpawnButton.Clicked.Add(SpawnButtonOnClick);
        ChooseMergeTree(0);
    }

    public void ChooseMergeTree(int index)
    {
        selectedMergeTree = MergeTreeModelList.MergeTrees[index];
        ItemLevelDropDown.Options.Clear();
        ItemLevelDropDown.Options.AddRange(Enumerable.Range(1, selectedMergeTree.ItemCount).Select(static level => $"Level {level}"));
        ItemLevelDropDown.SetQuietly(0);
        selectedLevel = 1;
    }

    public void ChangeLevel(int index) => selectedLevel = index + 1;

    public void SpawnButtonOnClick()
    {
        if (selectedMergeTree?.GetMergeItemByLevel(selectedLevel) is { } item)
            EventManager.TriggerEvent(new AddGiftEvent(item));
    }

    protected override void OnCreated() => ConfigDropdown();
}
