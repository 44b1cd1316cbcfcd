using System.Text.Json;

namespace Nimbara.Maps;

/// <summary>The form of the saved game's own cell message.</summary>
public sealed class PlayableLocationSerializer : APlayableLocationSerializer
{
    private static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    public override string SerializeToString(PlayableLocationCell cell) => JsonSerializer.Serialize((V1.PlayableLocationS2Cell)cell, options);

    protected override PlayableLocationCell Read(string serialized) =>
        (PlayableLocationCell)(JsonSerializer.Deserialize<V1.PlayableLocationS2Cell>(serialized, options) ?? throw new JsonException("It holds nothing."));
}
