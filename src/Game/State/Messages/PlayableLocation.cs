/*
 * Gives points of interest a saved form, with casts to and from the map library's type.
 * Coordinates travel as a nested message, so a point without any can be told from one at 0, 0, and
 * the cast back refuses such a point. The list type at the end is one of the payloads that the
 * storage envelope accepts.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>A point of interest.</summary>
[ProtoContract]
public sealed class PlayableLocation : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string Name { get; set; } = "";

    [ProtoMember(2)]
    public ulong S2id { get; set; }

    /// <summary>
    /// Null when the message had no coordinates; the cast to the library's type then throws.
    /// </summary>
    [ProtoMember(3)]
    public GeoCoord? Coord { get; set; }

    /// <summary>Picked by hand.</summary>
    [ProtoMember(4)]
    public bool Currated { get; set; }

    [ProtoMember(5)]
    public PlayableLocationCategory Type { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string Subtype { get; set; } = "";

    /// <summary>
    /// The hand-picked flag is not set here and stays false; the cast back does not carry it
    /// either, so it exists only in the message.
    /// </summary>
    public static explicit operator PlayableLocation(Trelvane.Maps.PlayableLocations.PlayableLocation location) => new()
    {
        Name = location.name,
        S2id = location.s2id,
        Coord = new() { Lat = location.lat, Lng = location.lng },
        Type = (PlayableLocationCategory)location.type,
        Subtype = location.subtype,
    };

    /// <exception cref="InvalidDataException">The point has no coordinates.</exception>
    public static explicit operator Trelvane.Maps.PlayableLocations.PlayableLocation(PlayableLocation location)
    {
        // Checked before anything is built, so that a lost coordinate is not taken for 0.
        var coord = location.Coord ?? throw new InvalidDataException($"The point of interest \"{location.Name}\" has no coordinates.");
        return new()
        {
            name = location.Name,
            lat = coord.Lat,
            lng = coord.Lng,
            s2id = location.S2id,
            type = (Trelvane.Maps.PlayableLocations.PlayableLocationCategory)location.Type,
            subtype = location.Subtype,
        };
    }
}

/// <summary>
/// Cast by number to and from the library's category, so the values must match it.
/// </summary>
public enum PlayableLocationCategory
{
    Unknown = 0,
    Outdoor = 1,
    Shops = 2,
}

/// <summary>In degrees.</summary>
[ProtoContract]
public sealed class GeoCoord : Extensible
{
    [ProtoMember(1)]
    public double Lat { get; set; }

    [ProtoMember(2)]
    public double Lng { get; set; }
}

[ProtoContract]
public sealed class PlayableLocationList : Extensible
{
    [ProtoMember(1)]
    public List<PlayableLocation> Locations { get; set; } = [];
}
