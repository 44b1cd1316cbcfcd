namespace Nimbara.Story;

/// <summary>The widget beside the merge board that takes the items of a companion mission.</summary>
public sealed class CompanionMissionView : View
{
    /// <summary>Answers whether the running mission wants an item, and counts it.</summary>
    public Func<ItemModel, bool>? AddItemDelegate { get; set; }

    public bool AddItem(ItemModel item) => AddItemDelegate?.Invoke(item) ?? false;
}
