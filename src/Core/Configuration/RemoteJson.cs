using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Util;

/// <summary>How objects are written and read that travel to the game. Members that a newer back end brings along are passed over.</summary>
public static class RemoteJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        Converters = { new JsonStringEnumConverter() },
    };

    public static JsonSerializerOptions Indented { get; } = new(Options) { WriteIndented = true };
}
