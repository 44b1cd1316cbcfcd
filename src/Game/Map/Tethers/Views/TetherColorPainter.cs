namespace Nimbara.Maps.POI;

/// <summary>The two colours of a kind of place: texts and signs are dark, wells are light.</summary>
public static class TetherColorPainter
{
    public static (Color Light, Color Dark) GetColorByType(TetherType type)
    {
        var colours = GameParameters.Current;
        return type switch
        {
            TetherType.Harvest => (colours.TetherHarvesterLightColor, colours.TetherHarvesterDarkColor),
            TetherType.Creature => (colours.TetherCreatureLightColor, colours.TetherCreatureDarkColor),
            _ => (colours.TetherTechLightColor, colours.TetherTechDarkColor),
        };
    }

    /// <summary>The sign on a place's pin.</summary>
    public static string PictureOf(TetherType type) => type switch
    {
        TetherType.Tech => "icons/place_tech",
        TetherType.Creature => "icons/place_creature",
        TetherType.Harvest => "icons/place_harvest",
        _ => "icons/place_unknown",
    };
}
