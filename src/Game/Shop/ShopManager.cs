using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Nimbara.Shop;

/// <summary>
/// Brings the shop up with what is published for it, or with what came with the game; and takes the premium currency
/// that other features ask for, which are told at once whether it was paid.
/// </summary>
public sealed class ShopManager : Component
{
    private const string LogTag = "<color=yellow>[ShopManager]</color>";

    /// <summary>How long the shop waits for the published catalogue. The player may be about to open it.</summary>
    private static readonly TimeSpan longestWait = TimeSpan.FromSeconds(5);

    /// <summary>Published documents may leave members out or set them to null; both mean the default.</summary>
    private static readonly JsonSerializerOptions documents = new(RemoteJson.Options)
    {
        PropertyNameCaseInsensitive = false, TypeInfoResolver = RemoteJson.Options.TypeInfoResolver!.WithAddedModifier(PassOverNullTexts),
    };

    private readonly Subscriptions subscriptions = new();
    private ShopModel? shopModel;
    private LTOModel? ltoModel;
    private ShopController? shopController;

    /// <summary>Looks again for what is published.</summary>
    public void UpdateShop() => _ = UpdateShopFromCloud();

    protected override void OnCreated()
    {
        subscriptions.Add<CoreInitializedEvent>(_ => UpdateShop());
        subscriptions.Add<MergeGridBuyBubbleEvent>(e =>
            Pay(e.PurchaseAmount, "merge_board", "Currency spent for bubble purchase.", e.OnTransactionComplete));
        subscriptions.Add<CreatureBuyUnlockEvent>(e =>
            Pay(e.PurchaseAmount, "creature", "Currency spent for Creature Unlock purchase.", e.OnTransactionComplete));
        subscriptions.Add<BypassResearchCooldownEvent>(e => Pay(e.PurchaseAmount, "creature", "", e.OnTransactionComplete));
    }

    protected override void OnDestroyed()
    {
        subscriptions.End();
        shopController?.UnBind();
    }

    private async Task UpdateShopFromCloud()
    {
        Log.Info($"{LogTag} Trying to update shop from remote config");
        shopModel ??= Assets.TryLoad<ShopModel>("shop/catalogue", out var shop) ? shop : null;
        ltoModel ??= Assets.TryLoad<LTOModel>("shop/offers", out var offers) ? offers : null;
        var catalogue = GameParameters.Current.EnableDevelopmentShop ? ConfigKey.ShopConfigUrl_Dev : ConfigKey.ShopConfigUrl;
        shopModel = await Fetch<ShopModel>(catalogue, "shop", "shop") ?? shopModel;
        ltoModel = await Fetch<LTOModel>(ConfigKey.LTOConfigUrl, "LTO", "LTOs") ?? ltoModel;
        // The game may have begun anew meanwhile, with a shop of its own.
        if (!this.Exists())
            return;
        if (shopModel is null)
        {
            Log.Error($"{ShopController.LOG_TAG} No model assigned for shop");
            return;
        }

        try
        {
            Open(shopModel);
        }
        catch (Exception exception)
        {
            Log.Error($"{LogTag} Failed to load shop controller.\n{exception}");
        }
    }

    private void Open(ShopModel catalogue)
    {
        if (shopController is not null)
            Log.Warning($"{LogTag} An existing shop controller exists, destroy and load the new configuration.");
        shopController?.UnBind();
        Log.Info($"{LogTag} Create a shop controller.");
        shopController = new ShopController { CurrentLTOModel = ltoModel ?? new LTOModel() };
        shopController.Initialize(catalogue);
        shopController.Bind();
    }

    /// <returns>Null when there is nothing to be had: what is there already stays.</returns>
    private static async Task<T?> Fetch<T>(ConfigKey key, string name, string fallback) where T : class
    {
        var text = await Download(ConfigService.Read<string>(key), name, fallback);
        if (text.Length == 0)
        {
            Log.Warning($"{LogTag} Failed to set {name} from remote config URL. Json string is empty");
            return null;
        }

        try
        {
            var document = JsonSerializer.Deserialize<T>(text, documents);
            Log.Info($"{LogTag} Setting {name} from remote config...");
            return document;
        }
        catch (JsonException exception)
        {
            Log.Error($"{LogTag} Ran into exception while trying to deserialize {name} JSON: {exception.Message}");
            return null;
        }
    }

    private static async Task<string> Download(string address, string name, string fallback)
    {
        if (address.Length == 0)
            return "";
        var answer = await Web.Get(address, longestWait);
        if (answer.Status is >= 200 and < 300)
            return answer.Text;
        // The body of an error could parse as an empty catalogue, so it is not read.
        Log.Warning($"{LogTag} Ran into exception {answer.Error} while trying to fetch {name} config json from url. Using fallback {fallback}.");
        return "";
    }

    private static void PassOverNullTexts(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.PropertyType != typeof(string) || member.Set is not { } set)
                continue;
            member.IsSetNullable = true;
            member.Set = (owner, value) =>
            {
                if (value is not null)
                    set(owner, value);
            };
        }
    }

    private static void Pay(int amount, string context, string success, Action<bool>? onTransactionComplete)
    {
        var isPaid = CurrencyManager.Instance?.SpendCurrency(CurrencyType.PREMIUM, amount, context, detail: "", showPopUpIfPurchaseFails: true) ?? false;
        if (isPaid && success.Length > 0)
            Log.Info($"{LogTag} {success}");
        onTransactionComplete?.Invoke(isPaid);
    }
}
