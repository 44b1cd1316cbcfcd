using System.Text.Json.Serialization;

namespace Trelvane.Maps;

/// <summary>Places to which a developer can jump.</summary>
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
