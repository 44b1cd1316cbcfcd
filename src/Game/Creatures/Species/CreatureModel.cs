namespace Nimbara.Creatures;

/// <summary>A species, authored in <c>content/creatures/species.json</c>.</summary>
public sealed class CreatureModel : Model
{
    public CreatureType CreatureID { get; init; }

    /// <summary>The species takes part in the game at all.</summary>
    public bool Enabled { get; init; }

    /// <summary>Whether a new player's game begins with it.</summary>
    public bool EnabledAtStart { get; set; }

    public string DisplayName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>The key of the figure from which <see cref="CreatureTemplate"/> builds one.</summary>
    public string CreatureAsset { get; init; } = "";

    public CreatureSize Size { get; init; }

    /// <summary>One page of the field guide each.</summary>
    public List<CreatureTrait> Traits { get; init; } = [];

    public CreatureLevels CreatureLevels { get; init; } = new();

    /// <summary>In percent: how often one of the species is sick for a day.</summary>
    public float SpawnSickChance { get; set; } = 25;
}
