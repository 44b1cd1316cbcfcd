using System.Collections;

namespace Nimbara.Shop;

/// <summary>Fills one shelf, and keeps its cards and its countdown up to date.</summary>
public sealed class ShopGroupView : Component
{
    private const string TimeFormat = @"%d'<size=80%>D</size> '%h'<size=80%>H</size> '%m'<size=80%>M</size> '%s'<size=80%>S</size>'";

    /// <summary>The items that still need a card, and the places for them.</summary>
    private readonly Queue<(ShopItemDefinition Item, LTO? Offer, Element Place)> toCome = [];

    private ShopGroupState? state;

    public required Element ShopItemGrid { get; init; }

    public required Label GroupTitle { get; init; }

    public required Label RefreshTimerHeaderText { get; init; }

    public required TimerUI RefreshTimer { get; init; }

    /// <summary>Holds the countdown and the button for an early restock.</summary>
    public required SceneObject Footer { get; init; }

    public required RefreshGroupShopItemView RefreshGroupShopItem { get; init; }

    /// <summary>The cards, in order, as far as they have come.</summary>
    public List<ShopItemView> ShopItems { get; } = [];

    public ShopGroupDefinition ShopGroupDefinition { get; private set; } = new();

    public ShopID ShopID => ShopGroupDefinition.groupShopID;

    /// <param name="group">What is sold here.</param>
    /// <param name="timers">All that run; the one of this shelf has its id.</param>
    /// <param name="state">What is left of it.</param>
    /// <param name="offers">What is sold for a while only, and to whom.</param>
    public void Configure(ShopGroupDefinition group, List<Operation> timers, ShopGroupState? state, LTOController offers)
    {
        (ShopGroupDefinition, this.state) = (group, state);
        var timer = timers.Find(candidate => candidate.Id == ShopID.GroupID);
        var isAllOffers = group.ShopItems.TrueForAll(item => offers.IsLTO(item.itemShopID));
        if (!isAllOffers && timer is { IsComplete: true, Recurring: false })
        {
            Log.Info($"The shop group {ShopID} is expired");
            Owner.Active = false;
            return;
        }

        GroupTitle.Text = group.GroupName;
        RefreshTimerHeaderText.Text = group.CanRefreshAfterTimeOut ? "REFRESHES IN: " : "ENDS IN: ";
        var hasCountdown = timer is { Duration.Ticks: > 0 } && !isAllOffers;
        RefreshTimer.Owner.Parent!.Active = hasCountdown;
        if (hasCountdown)
            RefreshTimer.Configure(group.RefreshSpan, timer!.Remaining, TimeFormat);
        // It can be restocked early even if it never is by itself.
        RefreshGroupShopItem.Owner.Active = group.RefreshCost.Count > 0;
        Footer.Active = hasCountdown || group.RefreshCost.Count > 0;
        RefreshGroupShopItem.Configure(group, state, timer);

        if (state is not null)
            MakeRoom(group, state, offers);
        if (toCome.Count == 0)
            Owner.Active = false;
    }

    /// <summary>Whether it has, or will have, a card that sells this kind of reward.</summary>
    public bool Sells(RewardType type) =>
        ShopItems.Select(static card => card.ItemDefinition).Concat(toCome.Select(static next => next.Item)).Any(item => item.items.Exists(reward => reward.RewardType == type));

    /// <summary>Puts one more card on the shelf: all at once would be felt.</summary>
    /// <returns>False when it was complete already.</returns>
    public bool ShowNextItem()
    {
        if (!toCome.TryDequeue(out var next))
            return false;
        var (item, offer, place) = next;
        var view = item.IsBundleItem ? place.AddChild(new OfferCard { Margin = 0, Size = default }).View : place.AddChild(new ShopCard(item) { Margin = 0 }).View;
        if (offer is not null)
            view.Configure(offer);
        else
            view.Configure(item, state?.GetItemStateByID(item.itemShopID));
        ShopItems.Add(view);
        // The card hides itself when there is no ad for it.
        place.Active = view.Owner.Active;
        return true;
    }

    public void UpdateView(Operation? timer, ShopGroupState state)
    {
        foreach (var card in ShopItems)
            card.UpdateView(state.GetItemStateByID(card.ShopID));
        if (timer is not null && Owner.IsActiveInScene)
            Run(ShowNewTime(timer));
    }

    private void MakeRoom(ShopGroupDefinition group, ShopGroupState state, LTOController offers)
    {
        foreach (var item in group.ShopItems)
        {
            var offer = offers.IsLTO(item.itemShopID) ? offers.GetLTOWithID(item.itemShopID) : null;
            if ((offer is not null && !LTOController.IsEligible(offer))
                || (item.IsOneTimeOfferShopItem && state.GetItemStateByID(item.itemShopID) is { IsItemPurchased: true }))
                continue;
            toCome.Enqueue((item, offer, ShopItemGrid.AddChild(new Element("Place") { Size = new(0, OfferCard.CardHeight) })));
        }
    }

    /// <summary>Waits a frame, because the timer may just be starting its next span.</summary>
    private IEnumerator ShowNewTime(Operation timer)
    {
        do
            yield return Wait.Seconds(0.5);
        while (timer.Remaining <= TimeSpan.Zero);
        RefreshTimer.Configure(timer.Remaining);
    }
}
