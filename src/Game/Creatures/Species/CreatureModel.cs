namespace Nimbara.Creatures;

/// <summary>A species, authored in <c>content/creatures/species.json</c>.</summary>
public sealed class CreatureModel : Model
{
    public CreatureType CreatureID { get; init; }

    /// <summary>Whether the species is part of the game.</summary>
    public bool Enabled { get; init; }

    /// <summary>Whether a new player's game begins with it.</summary>
    public bool EnabledAtStart { get; set; }

    public string DisplayName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>The key of the figure from which <see cref="CreatureTemplate"/> builds one.</summary>
    public string CreatureAsset { get; init; } = "";

    public CreatureSize Size { get; init; }

    /// <summary>Each has a page in the field guide.</summary>
    public List<CreatureTrait> Traits { get; init; } = [];

    public CreatureLevels CreatureLevels { get; init; } = new();

    /// <summary>The chance that a creature of the species is sick on a given day, in percent.</summary>
    public float SpawnSickChance { get; set; } = 25;
}
