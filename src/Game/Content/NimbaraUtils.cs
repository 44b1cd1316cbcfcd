using System.Globalization;

namespace Nimbara.Util;

/// <summary>How the game names its pictures and missions.</summary>
public static class NimbaraUtils
{
    public const string GAME_NAME = "Nimbara";

    public static string GenerateItemSpriteAssetKey(string mergeTreeID, int mergeItemLevel) =>
        string.Create(CultureInfo.InvariantCulture, $"MergeItems_{mergeTreeID}[{mergeTreeID}_{mergeItemLevel}]");

    /// <param name="mergeItemId">Tree and level, such as "gem_blue_5". Without a "_" the key is empty.</param>
    public static string GenerateItemSpriteAssetKey(string mergeItemId) =>
        mergeItemId.LastIndexOf('_') is var end and >= 0 ? $"MergeItems_{mergeItemId[..end]}[{mergeItemId}]" : "";

    public static string GenerateTetherItemSpriteAssetKey(string tetherItemID) => $"TetherItemSprites[tether_{tetherItemID}]";

    public static string GenerateShopItemSpriteAssetKey(string shopItemID) => $"ShopItem[bundle_{shopItemID}]";

    /// <summary>"C001_M02" for the second mission of the first chapter.</summary>
    public static string MissionToString(int chapter, int mission) =>
        string.Format(CultureInfo.InvariantCulture, "C{0:000}_M{1:00}", chapter, mission);

    /// <summary>Reads each number even when the other one cannot be read. A shorter text than an id gives neither.</summary>
    public static bool TryParseMissionId(string? missionId, out int chapter, out int mission)
    {
        chapter = mission = 0;
        return missionId?.Length >= 8
            && (TryParse(missionId.AsSpan(1, 3), out chapter) & TryParse(missionId.AsSpan(6, 2), out mission));
    }

    /// <summary>Whether a mission is at or after another one. One that cannot be read never is.</summary>
    public static bool HasReachedMission(string missionId, string threshold) =>
        TryParseMissionId(missionId, out var chapter, out var mission) && TryParseMissionId(threshold, out var fromChapter, out var fromMission)
        && (chapter, mission).CompareTo((fromChapter, fromMission)) >= 0;

    public static ItemModel? FindItemModelWithID(IReadOnlyList<MergeTreeModel> mergeTrees, ItemID itemID)
    {
        foreach (var tree in mergeTrees)
        {
            if (tree.MergeTreeID == itemID.MergeTreeId)
                return tree.GetMergeItemByLevel(itemID.Level);
        }

        Log.Warning($"Cannot find item with itemID: {itemID.MergeTreeId}-{itemID.Level}");
        return null;
    }

    /// <summary>Writes all entries of the first dictionary into the second.</summary>
    public static void CopyDictionary<K, V>(Dictionary<K, V>? A, Dictionary<K, V>? B) where K : notnull
    {
        if (A is null || B is null)
            return;
        foreach (var (key, value) in A)
            B[key] = value;
    }

    private static bool TryParse(ReadOnlySpan<char> text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
