namespace Nimbara.Creatures;

/// <summary>Something that research reveals about a species: a page of the field guide with four elements.</summary>
public sealed class CreatureTrait
{
    /// <summary>Unique among all species.</summary>
    public string TraitID { get; init; } = "";

    public CreatureType CreatureType { get; init; }

    public string DisplayName { get; init; } = "";

    public string Description { get; init; } = "";

    public string TopLeftImageKey { get; init; } = "";
    public string TopRightImageKey { get; init; } = "";
    public string BottomRightImageKey { get; init; } = "";
    public string BottomLeftImageKey { get; init; } = "";

    public DexElementSize TopLeftElementSize { get; init; }
    public DexElementSize TopRightElementSize { get; init; }
    public DexElementSize BottomRightElementSize { get; init; }
    public DexElementSize BottomLeftElementSize { get; init; }

    public string TopLeftText { get; init; } = "";
    public string TopRightText { get; init; } = "";
    public string BottomRightText { get; init; } = "";
    public string BottomLeftText { get; init; } = "";

    public Color PaperColor { get; init; } = Color.White;

    /// <summary>The player has found it out.</summary>
    public bool IsUnlocked => GameStateManager.Instance?.CreaturesState.IsCreatureTraitUnlocked(CreatureType, TraitID) ?? false;
}
