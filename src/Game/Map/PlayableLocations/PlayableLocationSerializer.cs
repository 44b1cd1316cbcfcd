using System.Text.Json;

namespace Nimbara.Maps;

/// <summary>Writes a cell as saved games hold it.</summary>
public sealed class PlayableLocationSerializer : APlayableLocationSerializer
{
    private static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    public override string SerializeToString(PlayableLocationCell cell) => JsonSerializer.Serialize((V1.PlayableLocationS2Cell)cell, options);

    protected override PlayableLocationCell Read(string serialized) =>
        (PlayableLocationCell)(JsonSerializer.Deserialize<V1.PlayableLocationS2Cell>(serialized, options) ?? throw new JsonException("It holds nothing."));
}
