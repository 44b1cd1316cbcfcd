using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Util;

/// <summary>How configuration objects are written and read. Members that a newer value brings along are passed over.</summary>
internal static class ConfigJson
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
