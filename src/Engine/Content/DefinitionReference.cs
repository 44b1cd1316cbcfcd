using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>Lets a definition name a thing by its id where its class asks for the thing itself.</summary>
public sealed class DefinitionReference
{
    private DefinitionReference(JsonConverter converter) => Converter = converter;

    internal JsonConverter Converter { get; }

    /// <param name="things">What can be named. An id that none of them has is an error of the definition.</param>
    /// <param name="id">By what each is named.</param>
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
