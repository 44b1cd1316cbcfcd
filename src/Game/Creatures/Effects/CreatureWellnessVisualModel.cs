namespace Nimbara.Creatures;

/// <summary>The look of sick creatures: <c>content/creatures/sick-look.json</c>.</summary>
public sealed class CreatureWellnessVisualModel : Model
{
    public Color TintColour { get; init; } = new(1, 0, 1);

    /// <summary>How strongly the light parts of the skin take the tint.</summary>
    public float TintPowerFactor { get; init; } = 1.5f;

    /// <summary>How much of the own colour is lost.</summary>
    public float BaseDesaturationFactor { get; init; } = 0.5f;

    /// <summary>The least brightness of the darkest parts.</summary>
    public float MinEmissionFactor { get; init; } = 0.5f;

    /// <summary>How fast the clouds drift over the skin.</summary>
    public Vector2 NoiseScrollSpeed { get; init; } = new(0, -0.1f);

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static CreatureWellnessVisualModel Load() => Definitions.Read<CreatureWellnessVisualModel>("creatures/sick-look");
}
