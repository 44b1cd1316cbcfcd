using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>Lets a definition refer to an object by its id, where the class has the object itself.</summary>
public sealed class DefinitionReference
{
    private DefinitionReference(JsonConverter converter) => Converter = converter;

    internal JsonConverter Converter { get; }

    /// <param name="things">The objects that can be referred to. Any other id is an error in the definition.</param>
    /// <param name="id">Gets the id of an object.</param>
    public static DefinitionReference To<T>(IEnumerable<T> things, Func<T, string> id) where T : class =>
        new(new IdConverter<T>(things.ToDictionary(id)));

    private sealed class IdConverter<T>(Dictionary<string, T> things) : JsonConverter<T> where T : class
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.String)
                throw new JsonException($"Here stands the id of a {typeof(T).Name}.");
            var id = reader.GetString()!;
            return things.TryGetValue(id, out var thing) ? thing : throw new JsonException($"There is no {typeof(T).Name} \"{id}\".");
        }

        public override void Write(Utf8JsonWriter writer, T thing, JsonSerializerOptions options) =>
            throw new NotSupportedException("Definitions are only read.");
    }
}
