using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Trelvane.Maps.PlayableLocations;

/// <summary>Reads and writes the file of a map cell. What cannot be read is a warning, never an exception.</summary>
public abstract class APlayableLocationSerializer : Component
{
    public bool TryDeserialize(string serialized, [NotNullWhen(true)] out PlayableLocationCell? result)
    {
        try
        {
            result = Read(serialized);
            result.playableLocations.RemoveAll(IsNowhere);
            return true;
        }
        catch (Exception exception) when (exception is JsonException or InvalidDataException or NullReferenceException)
        {
            Log.Warning($"Cannot deserialize PlayableLocationCell: {exception.Message}");
            result = null;
            return false;
        }
    }

    public abstract string SerializeToString(PlayableLocationCell cell);

    /// <exception cref="JsonException">This is no such file.</exception>
    /// <exception cref="InvalidDataException">The cell, or a point of it, is nowhere.</exception>
    protected abstract PlayableLocationCell Read(string serialized);

    private static bool IsNowhere(PlayableLocation location)
    {
        if (new GeoCoordinate(location.lat, location.lng).IsOnMap)
            return false;
        Log.Warning($"The point of interest \"{location.name}\" lies nowhere on the map and is left out.");
        return true;
    }
}
