namespace Nimbara.Maps.Geocode;

public sealed class PlayerLocalityInfoModel : Model
{
    /// <summary>Kinds of names, the one that is wanted most first.</summary>
    public string[] GeocodeLevels { get; init; } = [];

    /// <summary>How often to look up the place, in seconds.</summary>
    public float LocalityInfoUpdateRate { get; init; } = 300;

    /// <summary>How stories refer to the place.</summary>
    public string LocationStringSubKey { get; init; } = "location";

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static PlayerLocalityInfoModel Load() => Definitions.Read<PlayerLocalityInfoModel>("map/locality");
}
