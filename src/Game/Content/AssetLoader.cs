using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Nimbara.Util;

/// <summary>Pictures and templates as the game names them, with what stands in for a missing one.</summary>
public static class AssetLoader
{
    private static readonly Dictionary<(CreatureType, bool), Sprite> silhouettes = [];

    /// <summary>Waits until the asset is loaded. Warns about an unknown key.</summary>
    public static bool TryLoadAsset<T>(string assetKey, [NotNullWhen(true)] out T? asset) where T : class
    {
        asset = null;
        if (Assets.Has<T>(assetKey))
            return Assets.TryLoad(assetKey, out asset);
        Log.Warning($"Unable to load {typeof(T).Name} with key {assetKey}.  \nThere is no such asset.");
        return false;
    }

    public static bool TryLoadSprite(string assetKey, [NotNullWhen(true)] out Sprite? sprite) => TryLoadAsset(assetKey, out sprite);

    public static bool TryLoadSprite(string spriteSheet, string spriteName, [NotNullWhen(true)] out Sprite? sprite) =>
        TryLoadAsset($"{spriteSheet}[{spriteName}]", out sprite);

    /// <summary>Finds the function that builds a new object from a template.</summary>
    public static bool TryLoadObjectTemplate(string assetKey, [NotNullWhen(true)] out Func<SceneObject>? template) =>
        TryLoadAsset(assetKey, out template);

    public static Task<Func<SceneObject>?> LoadObjectTemplateAsync(string assetKey) => Assets.LoadAsync<Func<SceneObject>>(assetKey);

    /// <returns>Null when there is none.</returns>
    public static async Task<Sprite?> TryLoadSpriteAsync(string assetKey)
    {
        if (Assets.Has<Sprite>(assetKey))
            return await Assets.LoadAsync<Sprite>(assetKey);
        Log.Warning($"Unable to load sprite. \nThere is no asset \"{assetKey}\".");
        return null;
    }

    public static string PortraitOf(CreatureType creature) => $"creatures/{creature.ToString().ToLowerInvariant()}";

    /// <param name="creatureType">The species.</param>
    /// <param name="levelUpSprite">The one for a risen level rather than for a first sight.</param>
    /// <param name="sprite">The creature in one tone.</param>
    public static bool TryLoadCreatureSilhouette(CreatureType creatureType, bool levelUpSprite, [NotNullWhen(true)] out Sprite? sprite)
    {
        if (silhouettes.TryGetValue((creatureType, levelUpSprite), out sprite))
            return true;
        if (!TryLoadSprite(PortraitOf(creatureType), out var portrait))
            return false;
        silhouettes[(creatureType, levelUpSprite)] = sprite = portrait.InOneTone(Color.Hex(levelUpSprite ? "A9E2E5" : "5B7E8D"));
        return true;
    }

    /// <summary>The picture that was drawn of a creature for one place, such as "list", else its portrait.</summary>
    public static bool TryLoadCreaturePicture(CreatureType creatureType, string place, [NotNullWhen(true)] out Sprite? sprite)
    {
        var own = $"{creatureType.ToString().ToLowerInvariant()}_{place}";
        return TryLoadSprite(Assets.Has<Sprite>(own) ? own : PortraitOf(creatureType), out sprite);
    }

    /// <param name="image">Shows it.</param>
    /// <param name="model">The item.</param>
    /// <param name="setNativeSize">Gives the image the size at which it was drawn.</param>
    /// <param name="isOpen">The item is a chest that stands open.</param>
    /// <returns>False when a tinted placeholder stands in for the item's picture.</returns>
    public static bool LoadItemSprite(Picture image, ItemModel model, bool setNativeSize = false, bool isOpen = false)
    {
        // By its key, so that it is read on a worker, together with everything else that is new on the screen.
        var key = isOpen && Assets.Has<Sprite>(model.OpenSpriteAssetKey) ? model.OpenSpriteAssetKey : SpriteKey(model);
        var isFound = model.IsSpriteAvailable && Assets.Has<Sprite>(key);
        if (isFound)
            image.Key = key;
        else
            image.Sprite = TryLoadSprite(PlaceholderKey(model), out var placeholder) ? placeholder : null;
        image.Color = isFound ? Color.White : model.DebugColor;
        if (setNativeSize)
            image.UseNativeSize();
        return isFound;
    }

    /// <param name="model">The item.</param>
    /// <param name="callback">Gets the picture, and whether it is the placeholder.</param>
    public static async Task LoadItemSpriteAsync(ItemModel model, Action<Sprite?, bool>? callback)
    {
        var sprite = await TryLoadSpriteAsync(SpriteKey(model));
        if (sprite is not null)
            callback?.Invoke(sprite, false);
        else
            callback?.Invoke(await TryLoadSpriteAsync(PlaceholderKey(model)), true);
    }

    /// <returns>Null when the reward has no picture, or it cannot be loaded.</returns>
    public static Sprite? GetRewardSprite(Reward reward)
    {
        Sprite? sprite = null;
        var value = reward.RewardValueString ?? "";
        switch (reward.RewardType)
        {
            case RewardType.MERGE_ITEM:
                TryLoadSprite(NimbaraUtils.GenerateItemSpriteAssetKey(value, reward.RewardValueInt), out sprite);
                break;
            case RewardType.TETHER:
                TryLoadSprite(NimbaraUtils.GenerateTetherItemSpriteAssetKey(value), out sprite);
                break;
            case RewardType.CREATURE_TRAIT or RewardType.CREATURE_ENABLE:
                var species = reward.RewardType == RewardType.CREATURE_TRAIT ? value.Split('_')[0] : value;
                if (Enum.TryParse<CreatureType>(species, ignoreCase: true, out var creature))
                    TryLoadCreatureSilhouette(creature, levelUpSprite: false, out sprite);
                else
                    Log.Error($"Cannot parse {value} to a creature type");
                break;
            default:
                if (reward.TryGetCurrencyType(out var currency) && FindCurrency(currency) is { } model)
                    TryLoadSprite(model.RewardSprite, out sprite);
                break;
        }

        return sprite;
    }

    private static string SpriteKey(ItemModel model) => NimbaraUtils.GenerateItemSpriteAssetKey(model.MergeTreeID, model.Level);

    private static string PlaceholderKey(ItemModel model) =>
        string.Create(CultureInfo.InvariantCulture, $"debug_tree[debug_{model.Level:00}]");

    private static CurrencyModel? FindCurrency(CurrencyType type) =>
        Assets.TryLoad<CurrencyCatalogue>(CurrencyManager.Catalogue, out var catalogue)
            ? catalogue.Currencies.FirstOrDefault(model => model.currencyType == type)
            : null;
}
