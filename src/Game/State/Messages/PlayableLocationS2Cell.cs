/*
 * Converts one map cell, with its points of interest, between the saved message and the map
 * library's cell. Each point goes through the casts of the point's own message. Reading fails as a
 * whole when the cell or one of its points lacks coordinates, whereas writing always sets the
 * cell's position.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The points of interest of one map cell. Its JSON form is the cell's document.</summary>
[ProtoContract]
public sealed class PlayableLocationS2Cell : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string Description { get; set; } = "";

    [ProtoMember(2)]
    public ulong S2cellid { get; set; }

    [ProtoMember(3)]
    public GeoCoord? Pos { get; set; }

    [ProtoMember(4)]
    public PlayableLocationSource Source { get; set; }

    [ProtoMember(5)]
    public List<PlayableLocation> playableLocations { get; set; } = [];

    /// <summary>
    /// Latitude is taken from x and longitude from y, so a position of (48, 2) is saved as Lat 48
    /// and Lng 2. The cast back passes them in the same order.
    /// </summary>
    public static explicit operator PlayableLocationS2Cell(PlayableLocationCell cell) => new()
    {
        Description = cell.description,
        S2cellid = cell.s2cellid,
        Pos = new() { Lat = cell.pos.x, Lng = cell.pos.y },
        Source = (PlayableLocationSource)cell.source,
        playableLocations = [.. cell.playableLocations.Select(location => (PlayableLocation)location)],
    };

    /// <exception cref="InvalidDataException">The cell or one of its points has no coordinates.</exception>
    public static explicit operator PlayableLocationCell(PlayableLocationS2Cell cell)
    {
        // The points are converted at once further down, so an exception from one of them also
        // leaves here and no partial cell is returned.
        var pos = cell.Pos ?? throw new InvalidDataException($"The map cell {cell.S2cellid} has no position.");
        return new()
        {
            description = cell.Description,
            s2cellid = cell.S2cellid,
            pos = new(pos.Lat, pos.Lng),
            source = (Trelvane.Maps.PlayableLocations.PlayableLocationSource)cell.Source,
            playableLocations = [.. cell.playableLocations.Select(location => (Trelvane.Maps.PlayableLocations.PlayableLocation)location)],
        };
    }
}

/// <summary>
/// Cast by number in both directions, so keep the values in step with the library's.
/// </summary>
public enum PlayableLocationSource
{
    Unknown = 0,
    MapService = 1,
    PlacesService = 2,
}
