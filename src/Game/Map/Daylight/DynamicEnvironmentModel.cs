namespace Nimbara.Rendering;

public sealed class DynamicEnvironmentModel : Model
{
    public required DynamicEnvironmentConfig DawnConfig { get; init; }
    public required DynamicEnvironmentConfig DaytimeConfig { get; init; }
    public required DynamicEnvironmentConfig DuskConfig { get; init; }
    public required DynamicEnvironmentConfig NightConfig { get; init; }

    /// <summary>Of dawn, in hours.</summary>
    public float LengthOfSunRise { get; init; } = 1;

    /// <summary>Of dusk, in hours.</summary>
    public float LengthOfSunSet { get; init; } = 1;
}
