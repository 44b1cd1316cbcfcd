namespace Trelvane.Maps;

/// <summary>Knows what a place is called.</summary>
public static class ReverseGeocoder
{
    /// <summary>How far a name reaches, in metres.</summary>
    private const int Neighbourhood = 3000;

    /// <param name="place">Anywhere on Earth.</param>
    /// <param name="types">Kinds of names, the one that is wanted most first: "neighbourhood", "town", "street".</param>
    /// <returns>The best one first; none when nothing is known.</returns>
    public static async Task<List<string>> Find(GeoCoordinate place, IEnumerable<string> types)
    {
        var known = await Assets.LoadAsync<PlaceNames>("map/place-names");
        return [.. types.Select(type => NameOf(place, type, known)).OfType<string>()];
    }

    private static string? NameOf(GeoCoordinate place, string type, PlaceNames? known) => type switch
    {
        "neighbourhood" => known?.Places
            .Select(named => (named.Name, Distance: MapUtil.MeasureDistance(place, new GeoCoordinate(named.Lat, named.Lng))))
            .Where(static named => named.Distance <= Neighbourhood).OrderBy(static named => named.Distance).Select(static named => named.Name).FirstOrDefault(),
        "town" => Gazetteer.Find(Spot.At(place)).Town,
        "street" => Gazetteer.Find(Spot.At(place)).Street,
        _ => null,
    };

    /// <summary>Names that people there have given to their surroundings.</summary>
    private sealed record PlaceNames(List<PlaceName> Places);

    private sealed record PlaceName(string Name, double Lat, double Lng);
}
