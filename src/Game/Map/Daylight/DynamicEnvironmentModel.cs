namespace Nimbara.Rendering;

public sealed class DynamicEnvironmentModel : Model
{
    public required DynamicEnvironmentConfig DawnConfig { get; init; }
    public required DynamicEnvironmentConfig DaytimeConfig { get; init; }
    public required DynamicEnvironmentConfig DuskConfig { get; init; }
    public required DynamicEnvironmentConfig NightConfig { get; init; }

    /// <summary>How long dawn takes, in hours.</summary>
    public float LengthOfSunRise { get; init; } = 1;

    /// <summary>How long dusk takes, in hours.</summary>
    public float LengthOfSunSet { get; init; } = 1;

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static DynamicEnvironmentModel Load() => Definitions.Read<DynamicEnvironmentModel>("map/daylight");
}
