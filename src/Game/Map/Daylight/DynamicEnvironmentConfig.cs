namespace Nimbara.Rendering;

/// <summary>How light, land and sky look in one phase of the day.</summary>
public sealed class DynamicEnvironmentConfig
{
    public required Color DirLightColour { get; init; }

    /// <summary>The light in the shade.</summary>
    public required Color ShadeColour { get; init; }

    public required Color FogColour { get; init; }

    public required Color SkyColour { get; init; }

    /// <summary>The sky overhead.</summary>
    public required Color ZenithColour { get; init; }

    public required Color SeaColour { get; init; }

    public required Color ShallowColour { get; init; }

    /// <summary>The reflections on the water.</summary>
    public required Color GlintColour { get; init; }

    /// <summary>The sun or the moon.</summary>
    public required Color DiscColour { get; init; }

    /// <summary>Its opacity is how dark shadows are.</summary>
    public required Color ShadowColour { get; init; }

    public required Color GlassColour { get; init; }

    /// <summary>Where the light comes from.</summary>
    public required Vector3 Sun { get; init; }

    /// <summary>Where the sun or the moon is drawn: lower than the light suggests, so that the player can see it.</summary>
    public required Vector3 Disc { get; init; }

    /// <summary>How far a shadow reaches to the east and north for each unit of height.</summary>
    public required Vector2 Shadow { get; init; }

    /// <summary>The share of windows that are lit.</summary>
    public float Lamps { get; init; }

    public float Stars { get; init; }

    /// <summary>Sets the colours between two phases: 0 is the first, 1 the second.</summary>
    internal static void Show(DynamicEnvironmentConfig from, DynamicEnvironmentConfig to, float amount)
    {
        var values = Material.Global;
        Mix("lightColor", from.DirLightColour, to.DirLightColour);
        Mix("shadeColor", from.ShadeColour, to.ShadeColour);
        values.Set("skyColor", MixAir(from.SkyColour, to.SkyColour, amount));
        values.Set("zenithColor", MixAir(from.ZenithColour, to.ZenithColour, amount));
        Mix("seaColor", from.SeaColour, to.SeaColour);
        Mix("shallowColor", from.ShallowColour, to.ShallowColour);
        Mix("glintColor", from.GlintColour, to.GlintColour);
        Mix("discColor", from.DiscColour, to.DiscColour);
        Mix("shadowColor", from.ShadowColour, to.ShadowColour);
        Mix("glassColor", from.GlassColour, to.GlassColour);
        values.Set("cloudColor", Color.Mix(from.DirLightColour, to.DirLightColour, amount).At(0.8f));
        values.Set("sun", Vector3.Normalize(Vector3.Lerp(from.Sun, to.Sun, amount)));
        values.Set("sunDisc", Vector3.Lerp(from.Disc, to.Disc, amount));
        values.Set("shadow", Vector2.Lerp(from.Shadow, to.Shadow, amount));
        values.Set("lamps", float.Lerp(from.Lamps, to.Lamps, amount));
        values.Set("stars", float.Lerp(from.Stars, to.Stars, amount));

        void Mix(string name, Color a, Color b) => values.Set(name, Color.Mix(a, b, amount));
    }

    /// <summary>
    /// Red is the last to come into the air and the first to leave it, and green follows it halfway: a blue hour. Otherwise, a
    /// teal night and a pink dawn would meet in grey.
    /// </summary>
    internal static Color MixAir(Color from, Color to, float amount)
    {
        var red = to.R > from.R ? amount * amount : amount * (2 - amount);
        return Color.Mix(from, to, amount) with { R = float.Lerp(from.R, to.R, red), G = float.Lerp(from.G, to.G, (red + amount) / 2) };
    }
}
