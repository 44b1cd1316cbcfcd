namespace Nimbara.Shop;

/// <summary>Manages the limited-time offers, and decides which of them a player can see.</summary>
public sealed class LTOController : Controller<LTOModel, LTOView>
{
    internal const string LOG_TAG = "<color=purple>[LTOController]</color>";

    private OrderedDictionary<ShopID, LTO> LTOs { get; set; } = [];

    /// <summary>What this player can see now.</summary>
    public IEnumerable<LTO> GetEligibleLTOs() => LTOs.Values.Where(IsEligible);

    /// <summary>The item is sold as an offer only.</summary>
    public bool IsLTO(ShopID id) => LTOs.ContainsKey(id);

    /// <summary>Ask <see cref="IsLTO"/> first.</summary>
    public LTO GetLTOWithID(ShopID id) => LTOs[id];

    public static bool IsEligible(LTO offer) => !offer.ItemOneTimeUseAndPurchased && offer.LTOItemModel.PlayerIsEligible();

    /// <summary>Called when the pop-up has been built.</summary>
    public override void BindView(LTOView view)
    {
        EventManager.TriggerEvent(new ShopRequestUpdatedLTOStateEvent());
        base.BindView(view);
        view.Configure(this);
    }

    /// <summary>Finds the items of all offers again.</summary>
    internal void Rebuild(ShopModel shop, ShopState stock)
    {
        var offers = new OrderedDictionary<ShopID, LTO>();
        foreach (var offer in Model.LTOItemModels)
        {
            var id = offer.LTOItemShopID;
            if (!stock.TryGetItemStateByID(id, out var state))
                Log.Error($"{ShopController.LOG_TAG} Could not get item state for LTO for ID [{id}.]");
            else if (!shop.TryGetItemDefinitionByID(id, out var item))
                Log.Error($"{ShopController.LOG_TAG} Could not get item definition for LTO for ID [{id}. Remove from LTO config if it is no longer defined in shop config!]");
            else
                offers[id] = new LTO(offer, item, state);
        }

        LTOs = offers;
    }
}
