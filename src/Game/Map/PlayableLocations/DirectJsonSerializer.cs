using System.Text.Json;

namespace Trelvane.Maps.PlayableLocations;

/// <summary>The fields of the records under their own names.</summary>
public sealed class DirectJsonSerializer : APlayableLocationSerializer
{
    public override string SerializeToString(PlayableLocationCell cell) => JsonSerializer.Serialize(cell);

    protected override PlayableLocationCell Read(string serialized) =>
        JsonSerializer.Deserialize<PlayableLocationCell>(serialized) ?? throw new JsonException("It holds nothing.");
}
