using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Util;

/// <summary>The JSON format of remote values. Unknown members are ignored, because a newer back end may add some.</summary>
public static class RemoteJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNameCaseInsensitive = true,
        RespectNullableAnnotations = true,
        IncludeFields = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        Converters = { new JsonStringEnumConverter() },
    };

    public static JsonSerializerOptions Indented { get; } = new(Options) { WriteIndented = true };
}
