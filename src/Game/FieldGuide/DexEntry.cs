using System.Globalization;

namespace Nimbara.UI.Dex;

/// <summary>A species in the field guide, as far as the player knows it.</summary>
public sealed class DexEntry
{
    public const string HIDDEN_TITLE_STRING = "Unknown Entry";
    public const string DISCOVERED_TITLE_STRING = "Unidentified Species";
    public const string LEVEL_STRING = "Level";
    public const string ANOMALY_LIST_KEY = "anomaly_list";

    private const int NumberOfPagesInLockedEntry = 7;

    private readonly Lazy<Sprite?> image;

    public DexEntry(CreatureModel creature)
    {
        var state = CreaturesState.GetCreatureVisibilityState(creature.CreatureID);
        CreatureType = creature.CreatureID;
        EntryKey = creature.CreatureID.ToString();
        IsLocked = state == CreatureVisibilityState.HIDDEN;
        // Old versions of the game did not record it for every species.
        DateDiscoveredString = CreaturesState.GetCreatureDiscoveredTimestamp(creature.CreatureID) is var day && day > default(DateTime)
            ? day.ToString("d", CultureInfo.CurrentCulture)
            : "?";
        image = new(static () => LoadOr("Could not load anomaly entry image", ANOMALY_LIST_KEY));
        switch (state)
        {
            case CreatureVisibilityState.UNLOCKED:
                EntryName = creature.DisplayName;
                EntryLevelText = string.Create(CultureInfo.InvariantCulture, $"{LEVEL_STRING} <b>{LevelOf(creature)}</b>");
                (LevelProgressionValue, LevelProgressionMaxValue) = creature.CreatureLevels
                    .GetResearchScoreValuesForProgressBar(CreaturesState.GetCreatureResearchScore(CreatureType), out var isAtMaxLevel);
                IsAtMaxLevel = isAtMaxLevel;
                image = new(() => FindPicture(CreatureType, "list", "Could not load entry image for CreatureType {0}"));
                Pages = [new DexPage(creature, state, DateDiscoveredString), .. creature.Traits.Select(static trait => new DexPage(trait))];
                break;
            case CreatureVisibilityState.DISCOVERED:
                EntryName = DexPage.ANOMALY_ENTRY_NAME;
                Pages = [new DexPage(creature, state, DateDiscoveredString), .. Enumerable.Range(1, NumberOfPagesInLockedEntry - 1).Select(static _ => new DexPage())];
                break;
            default:
                EntryName = HIDDEN_TITLE_STRING;
                break;
        }
    }

    public string EntryName { get; }

    /// <summary>The name of the species.</summary>
    public string EntryKey { get; }

    public string EntryLevelText { get; } = "";

    public string DateDiscoveredString { get; }

    /// <summary>Loaded when it is first shown.</summary>
    public Sprite? EntryImage => image.Value;

    public IReadOnlyList<DexPage> Pages { get; } = [];

    /// <summary>The player has not opened it since the program started.</summary>
    public bool IsNewEntry { get; set; }

    /// <summary>The player has not seen the species, so there is nothing to open.</summary>
    public bool IsLocked { get; }

    public bool HasLevelUpToClaim { get; set; }

    public CreatureType CreatureType { get; }

    public DexEntryType DexEntryType => DexEntryType.CREATURE;

    /// <summary>The research within the level; -1 if there is none.</summary>
    public int LevelProgressionValue { get; } = -1;

    /// <summary>The research that the level takes; -1 if there is none.</summary>
    public int LevelProgressionMaxValue { get; } = -1;

    public bool IsAtMaxLevel { get; }

    /// <summary>Whether the picture is a photo that the player chose.</summary>
    public bool HasProfilePhoto => PhotoFolder.Load(CreaturesState.GetCreatureProfileImageName(CreatureType)) is not null;

    public bool HasProgress => IsAtMaxLevel || LevelProgressionValue >= 0;

    private static CreaturesState CreaturesState => GameStateManager.Instance!.CreaturesState;

    internal static int LevelOf(CreatureModel creature) =>
        creature.CreatureLevels.GetLevelFromResearchScore(CreaturesState.GetCreatureResearchScore(creature.CreatureID));

    /// <summary>The photo that the player chose for the species, or else its drawing for the given place.</summary>
    internal static Sprite? FindPicture(CreatureType creature, string place, string warning)
    {
        if (PhotoFolder.Load(CreaturesState.GetCreatureProfileImageName(creature)) is { } photo)
            return photo;
        if (AssetLoader.TryLoadCreaturePicture(creature, place, out var picture))
            return picture;
        Log.Warning(warning.Replace("{0}", creature.ToString()));
        return null;
    }

    private static Sprite? LoadOr(string warning, string key)
    {
        if (AssetLoader.TryLoadSprite(key, out var picture))
            return picture;
        Log.Warning(warning);
        return null;
    }
}
