namespace Trelvane.Maps;

/// <summary>A place that the map itself knows.</summary>
public sealed record MapPlace(string Name, GeoCoordinate Place)
{
    private const int Zoom = 15;

    /// <summary>Parks, groves and squares around a place, the nearest first.</summary>
    /// <param name="center">Where to look.</param>
    /// <param name="density">How many out of 30 count.</param>
    public static IEnumerable<MapPlace> FindOutdoors(GeoCoordinate center, int density)
    {
        var middle = Spot.At(center);
        var (column, row) = ((int)Math.Floor((middle.X + Spot.World / 2) / Spot.Tile), (int)Math.Floor((Spot.World / 2 - middle.Z) / Spot.Tile));
        return from number in Enumerable.Range(0, 9)
               from park in Park.InTile(column + number % 3 - 1, row + number / 3 - 1, Zoom)
               where Hash.Share((int)park.Middle.X, (int)park.Middle.Z, 301) * 30 < density
               let away = park.Middle - middle
               orderby away.X * away.X + away.Z * away.Z
               select new MapPlace(park.Name, park.Middle.ToGeo());
    }
}
