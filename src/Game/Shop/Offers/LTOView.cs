namespace Nimbara.Shop;

/// <summary>Everything that is on offer for this player.</summary>
public sealed class LTOView : View
{
    private readonly List<OfferCard> viewsInUse = [];

    /// <summary>Holds the cards.</summary>
    public required Element ContentTransform { get; init; }

    /// <summary>Shown when there is none.</summary>
    public required SceneObject Nothing { get; init; }

    public void Configure(LTOController offers)
    {
        viewsInUse.ForEach(static card => card.Destroy());
        viewsInUse.Clear();
        foreach (var offer in offers.GetEligibleLTOs())
        {
            var card = ContentTransform.AddChild(new OfferCard());
            card.View.Configure(offer);
            viewsInUse.Add(card);
        }

        Nothing.Active = viewsInUse.Count == 0;
    }

    protected override void OnEnabled() => EventManager.SubscribeEventListener<ShopLTOUpdatedEvent>(OnUpdated);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<ShopLTOUpdatedEvent>(OnUpdated);

    private void OnUpdated(ShopLTOUpdatedEvent e) => Configure(e.LTOController);
}
