using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>A small file of the engine, written on another thread, so that no frame waits for the disk.</summary>
internal sealed class KeptFile(string path)
{
    private static readonly JsonSerializerOptions options = new(JsonFile.Strict)
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter(), new PlainValueConverter() },
    };

    private byte[]? newest;
    private Task writing = Task.CompletedTask;

    /// <summary>Null if the file does not exist or is damaged.</summary>
    public T? Read<T>() where T : class => JsonFile.Read<T>(path, options);

    /// <summary>Begins to write the content as it is now, in place of any that is still waiting.</summary>
    public void Write(object content)
    {
        Volatile.Write(ref newest, JsonSerializer.SerializeToUtf8Bytes(content, options));
        writing = writing.ContinueWith(_ => WriteNewest(), TaskScheduler.Default);
    }

    /// <summary>Waits until everything is written.</summary>
    public void Finish() => writing.Wait();

    private void WriteNewest()
    {
        if (Interlocked.Exchange(ref newest, null) is { } content)
            Disk.Try(() => WholeFile.Write(path, content), $"{path} could not be written");
    }

    /// <summary>Reads values without a declared type as numbers or texts.</summary>
    private sealed class PlainValueConverter : JsonConverter<object>
    {
        public override bool HandleNull => true;

        public override object Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.Number => reader.TryGetInt32(out var whole) ? whole : reader.GetSingle(),
            JsonTokenType.String => reader.GetString()!,
            _ => throw new JsonException("A value is neither a number nor a text."),
        };

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, value.GetType(), options);
    }
}
