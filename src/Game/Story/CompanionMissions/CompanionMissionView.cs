using System.Globalization;

namespace Nimbara.Story;

/// <summary>The widget below the merge board that takes the items of a companion mission.</summary>
public sealed class CompanionMissionView : View, ITriggerEnter, ITriggerLeave
{
    private ItemModel? requiredItem;
    private bool isDone;

    /// <summary>Offers an item to the current mission. Returns whether it was taken.</summary>
    public Func<ItemModel, bool>? AddItemDelegate { get; set; }

    public required Picture RequiredItemImage { get; init; }

    public required Picture RewardImage { get; init; }

    public required Label RewardText { get; init; }

    public required ProgressionBarView ProgressionBar { get; init; }

    public required Button ClickDetector { get; init; }

    /// <summary>Lights up under an item that belongs here, and when the mission can be completed.</summary>
    public required SceneObject Call { get; init; }

    public bool AddItem(ItemModel item) => AddItemDelegate?.Invoke(item) ?? false;

    public void SetUp(MissionModel mission, int collected, int required, Func<ItemModel, bool> addItem, Action open)
    {
        Clear();
        AddItemDelegate = addItem;
        if (mission.CompanionMissionRequirements is not [var requirement, ..])
        {
            Log.Warning("No item requirements defined for companion mission.");
            return;
        }

        requiredItem = requirement.Item;
        AssetLoader.LoadItemSprite(RequiredItemImage, requirement.Item);
        if (mission.Rewards.MissionRewards is [var reward, ..])
        {
            RewardImage.Sprite = AssetLoader.GetRewardSprite(reward);
            RewardText.Text = string.Create(CultureInfo.InvariantCulture, $"x{reward.RewardValueInt}");
        }

        ProgressionBar.SetUp(collected, required);
        ShowProgress(collected, required);
        ClickDetector.Clicked.Add(open);
        Owner.Active = true;
    }

    public void ShowProgress(int collected, int required)
    {
        ProgressionBar.SetProgresion(collected);
        Call.Active = isDone = collected >= required;
    }

    public void Clear()
    {
        ClickDetector.Clicked.Clear();
        (AddItemDelegate, requiredItem, RequiredItemImage.Sprite) = (null, null, null);
        ProgressionBar.Clear();
        Call.Active = Owner.Active = false;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other) =>
        Call.Active = isDone || (requiredItem is not null && other.Owner.GetInParents<ItemView>()?.Item == requiredItem);

    void ITriggerLeave.OnTriggerLeave(Collider other) => Call.Active = isDone;
}
