namespace Nimbara.Shop;

/// <summary>Shows the first offer, and hides where there is none, before the shop is open, and while a creature is revealed.</summary>
public sealed class LTOButtonView : Component
{
    private readonly Subscriptions subscriptions = new();
    private LTOItemModel? shown;
    private bool forceHidden;

    public required OfferCountdown Countdown { get; init; }

    public required SceneObject LoadingObject { get; init; }

    public required Picture ItemImage { get; init; }

    // Subscribed here, because the button has to hear them while it is hidden.
    protected override void OnCreated()
    {
        subscriptions.Add<UnlockUpgradeEvent>(OnUnlockUpgrade);
        subscriptions.Add<ShopLTOUpdatedEvent>(OnUpdated);
        subscriptions.Add<CreatureUnlockEvent>(_ => ForceHidden(true));
        subscriptions.Add<ShowCreatureUnlockSceneEvent>(_ => ForceHidden(true));
        subscriptions.Add<CreatureUnlockEndsEvent>(_ => ForceHidden(false));
        Countdown.Ended = AskForOffers;
        // The offers may have been announced before this was shown.
        AskForOffers();
    }

    private bool MayShow => shown is not null && !forceHidden && Upgrades.IsOpen(UpgradeId.UNLOCK_SHOP);

    protected override void OnEnabled()
    {
        if (!MayShow)
            Owner.Active = false;
    }

    protected override void OnDestroyed() => subscriptions.End();

    private static void AskForOffers() => EventManager.TriggerEvent(new ShopRequestUpdatedLTOStateEvent());

    private void OnUnlockUpgrade(UnlockUpgradeEvent e)
    {
        if (e.UpgradeId != UpgradeId.UNLOCK_SHOP)
            return;
        AskForOffers();
        Owner.Active = true;
    }

    private void OnUpdated(ShopLTOUpdatedEvent e)
    {
        if (e.LTOController.GetEligibleLTOs().FirstOrDefault() is not { } offer)
        {
            Log.Info($"{LTOController.LOG_TAG}: No LTOs apply to player, not showing LTO button on the map.");
            shown = null;
            Owner.Active = false;
            return;
        }

        var isFirst = shown is null;
        Countdown.End = offer.EndOfLTODateTime;
        if (shown != offer.LTOItemModel)
            Configure(offer);
        if (isFirst && MayShow)
            Sounds.Play("offer");
        Owner.Active = true;
    }

    private void Configure(LTO offer)
    {
        shown = offer.LTOItemModel;
        var picture = NimbaraUtils.GenerateItemSpriteAssetKey(offer.ShopItemDefinition.ShopItemAsset);
        if (Assets.Has<Sprite>(picture))
            ItemImage.Key = picture;
        _ = RemotePicture.Show(shown.CustomImageURL, ItemImage, LoadingObject, () => shown == offer.LTOItemModel);
    }

    private void ForceHidden(bool isHidden)
    {
        forceHidden = isHidden;
        Owner.Active = !isHidden;
    }
}
