using System.Globalization;

namespace Nimbara.UI.Dex;

/// <summary>A page of an entry.</summary>
public sealed class DexPage
{
    public const string ANOMALY_ENTRY_NAME = "<ANOMALY DETECTED>";

    private readonly Lazy<Sprite?> image = new(static () => null);

    /// <summary>A page about something that is not known yet.</summary>
    public DexPage() => (IsTraitPage, IsLocked) = (true, true);

    /// <summary>The page that describes a species.</summary>
    /// <param name="creature">The species.</param>
    /// <param name="state">What the player knows of it.</param>
    /// <param name="dateDiscovered">As text for the player.</param>
    public DexPage(CreatureModel creature, CreatureVisibilityState state, string dateDiscovered)
    {
        switch (state)
        {
            case CreatureVisibilityState.UNLOCKED:
                EntryName = creature.DisplayName;
                EntryHeaderDetails = string.Create(CultureInfo.InvariantCulture, $"LEVEL {DexEntry.LevelOf(creature)}");
                EntryInfo = $"<b>NAME:</b> {creature.DisplayName.ToUpperInvariant()}\n<b>SIZE:</b> {creature.Size.ToString().Replace('_', ' ')}\n"
                    + $"<b>DATE DISCOVERED:</b> {dateDiscovered}\n\n{creature.Description}";
                image = new(() => DexEntry.FindPicture(creature.CreatureID, "description", "Could not load entry description image for {0}"));
                break;
            case CreatureVisibilityState.DISCOVERED:
                (EntryName, IsLocked) = (ANOMALY_ENTRY_NAME, true);
                break;
            default:
                Log.Warning($"Tried to create dex page from CreatureModel with unsupported state {state}");
                break;
        }
    }

    public DexPage(CreatureTrait trait) => (CreatureTrait, EntryName, IsTraitPage, IsLocked) = (trait, trait.DisplayName, true, !trait.IsUnlocked);

    /// <summary>The title.</summary>
    public string EntryName { get; } = "";

    /// <summary>Below the title.</summary>
    public string EntryHeaderDetails { get; } = "";

    public string EntryInfo { get; } = "";

    /// <summary>Read when it is first looked at.</summary>
    public Sprite? EntryImage => image.Value;

    /// <summary>Whether it is the page of a trait, even of one that is not known yet.</summary>
    public bool IsTraitPage { get; }

    /// <summary>Whether research has not revealed it yet.</summary>
    public bool IsLocked { get; }

    public CreatureTrait? CreatureTrait { get; }
}
