using System.Collections;
using System.Globalization;

namespace Nimbara.Shop;

/// <summary>The open shop: its shelves, and what the player has to spend.</summary>
public sealed class ShopView : View
{
    private readonly List<ShopGroupView> groupViews = [];

    /// <summary>Holds the shelves.</summary>
    public required Element ShopContainer { get; init; }

    /// <summary>The objects in front of the shelves.</summary>
    public required IReadOnlyList<SceneObject> Front { get; init; }

    public required Label GemAmount { get; init; }

    public required Label CreditAmount { get; init; }

    public void Configure(ShopModel catalogue, List<Operation> timers, ShopState stock, LTOController offers)
    {
        foreach (var group in catalogue.ShopGroups)
        {
            if (!stock.TryGetGroupStateByID(group.groupShopID, out var state))
                Log.Warning($"Group state not found for {group.groupShopID}");
            var view = ShopContainer.AddChild(new ShopGroupPanel(group.IsShopBundle)).View;
            view.Configure(group, timers, state, offers);
            groupViews.Add(view);
        }

        Run(ShowOneByOne());
    }

    public void UpdateGemAmount(int amount) => Show(GemAmount, amount);

    public void UpdateCreditAmount(int amount) => Show(CreditAmount, amount);

    /// <summary>Scrolls to the first shelf that sells this kind of reward.</summary>
    /// <param name="rewardType">Its name; anything else does nothing.</param>
    /// <param name="isImmediate">Without gliding there.</param>
    public void FindShopGroupViewOfRewardItem(string rewardType, bool isImmediate)
    {
        if (Enum.TryParse<RewardType>(rewardType, out var type))
            ScrollTo(group => group.Sells(type), isImmediate);
    }

    /// <summary>Scrolls to the first shelf whose id contains the text.</summary>
    public void FindShopGroupView(string shopGroupId, bool isImmediate) =>
        ScrollTo(group => group.ShopID.GroupID?.Contains(shopGroupId, StringComparison.Ordinal) == true, isImmediate);

    public ShopGroupView? GetGroupViewByID(ShopID id) => groupViews.Find(group => group.ShopID.GroupEqual(id));

    public ShopItemView? GetItemViewByID(ShopID id) => GetGroupViewByID(id)?.ShopItems.Find(card => card.ShopID == id);

    /// <summary>Shows the shop first and its items later, because all at once would take too long for one frame.</summary>
    private IEnumerator ShowOneByOne()
    {
        List<SceneObject> parts = [.. Front, .. groupViews.Select(static group => group.Owner).Where(static shelf => shelf.Active)];
        parts.ForEach(static part => part.Active = false);
        foreach (var part in parts)
        {
            yield return null;
            part.Active = true;
        }

        foreach (var group in groupViews)
        {
            while (group.ShowNextItem())
                yield return null;
        }
    }

    private void ScrollTo(Predicate<ShopGroupView> isWanted, bool isImmediate)
    {
        if (groupViews.Find(isWanted) is { } group)
            EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.SHOP, group.Owner, isImmediate));
    }

    private static void Show(Label label, int amount) => label.Text = amount.ToString("#,0", CultureInfo.InvariantCulture);
}
