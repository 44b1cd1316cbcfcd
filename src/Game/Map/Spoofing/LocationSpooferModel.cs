namespace Trelvane.Maps;

/// <summary>The places that one panel offers.</summary>
public sealed class LocationSpooferModel : Model
{
    public List<SpoofedLocationData> Locations { get; init; } = [];

    public static LocationSpooferModel Configured() =>
        new() { Locations = ConfigService.Read<SpoofedLocationCollection>(ConfigKey.Map_SpoofedLocations)?.Locations ?? [] };
}
