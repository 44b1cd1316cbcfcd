using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Nimbara.Engine;

/// <summary>
/// Reads authored JSON into the game's classes: public fields and properties, enumerations by name.
/// A misspelt member, a missing coordinate or a wrong value is an error that names its place.
/// </summary>
public static class Definitions
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(namingPolicy: null, allowIntegerValues: false), new ColorConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RequireCoordinates, FillReadOnlyLists } },
    };

    /// <summary>Reads the file with this key again on every call; <see cref="Assets"/> shares what it loads.</summary>
    /// <param name="key">See <see cref="Assets"/>.</param>
    /// <param name="references">Objects that the file refers to by their ids.</param>
    /// <exception cref="DefinitionException">There is no such file, or something in it is wrong.</exception>
    public static T Read<T>(string key, params DefinitionReference[] references) => Runtime.Current.Assets.Files.Find(key, ".json") is { } file
        ? Parse<T>(File.ReadAllText(file.FullPath), file.Path, references)
        : throw new DefinitionException($"There is no definition \"{key}\".");

    /// <param name="json">The definition.</param>
    /// <param name="source">Its name in error messages.</param>
    /// <param name="references">Objects that it refers to by their ids.</param>
    public static T Parse<T>(string json, string source, params DefinitionReference[] references)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, With(references)) ?? throw new DefinitionException($"{source} holds nothing.");
        }
        catch (JsonException exception)
        {
            var place = exception.Path is { Length: > 2 } path ? $", {path[2..]}" : "";
            var reason = exception.Message.Split(" Path: ")[0];
            throw new DefinitionException($"{source}, line {exception.LineNumber + 1}{place}: {reason}", exception);
        }
    }

    private static JsonSerializerOptions With(DefinitionReference[] references)
    {
        if (references.Length == 0)
            return options;
        var extended = new JsonSerializerOptions(options);
        foreach (var reference in references)
            extended.Converters.Add(reference.Converter);
        return extended;
    }

    private static void RequireCoordinates(JsonTypeInfo type)
    {
        if (type.Type.Namespace != "System.Numerics" && type.Type != typeof(Vector2Int))
            return;
        foreach (var coordinate in type.Properties)
            coordinate.IsRequired = coordinate.Set is not null;
    }

    /// <summary>Fills lists that have no setter.</summary>
    private static void FillReadOnlyLists(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member is { Set: null, Get: not null } && member.PropertyType.IsAssignableTo(typeof(System.Collections.IList)))
                member.ObjectCreationHandling = JsonObjectCreationHandling.Populate;
        }
    }

    /// <summary>Colours are written as "#FFC933" or "#FFC933CC".</summary>
    private sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && Color.TryHex(reader.GetString(), out var color)
                ? color
                : throw new JsonException("A colour is written as \"#FFC933\" or \"#FFC933CC\".");

        public override void Write(Utf8JsonWriter writer, Color color, JsonSerializerOptions options) =>
            throw new NotSupportedException("Definitions are only read.");
    }
}
