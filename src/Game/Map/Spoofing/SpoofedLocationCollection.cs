using System.Text.Json.Serialization;

namespace Trelvane.Maps;

/// <summary>Places that a developer can visit without walking.</summary>
public sealed class SpoofedLocationCollection : JsonConfigObject
{
    [JsonPropertyName("locations")]
    public List<SpoofedLocationData>? Locations { get; set; }
}

public sealed class SpoofedLocationData
{
    [JsonPropertyName("name")]
    public string Name { get; set; } = "";

    [JsonPropertyName("description")]
    public string Description { get; set; } = "";

    [JsonPropertyName("lat")]
    public double Latitude { get; set; }

    [JsonPropertyName("lng")]
    public double Longitude { get; set; }
}
