using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>A small file that the engine keeps for itself. It is written beside the game, so that no frame waits for the disk.</summary>
internal sealed class KeptFile(string path)
{
    private static readonly JsonSerializerOptions options = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter(), new PlainValueConverter() },
    };

    private byte[]? newest;
    private Task writing = Task.CompletedTask;

    /// <summary>What it holds; null when it is not there, or damaged.</summary>
    public T? Read<T>() where T : class => JsonFile.Read<T>(path, options);

    /// <summary>Begins to write this as it stands now. What is still waiting to be written gives way to it.</summary>
    public void Write(object content)
    {
        Volatile.Write(ref newest, JsonSerializer.SerializeToUtf8Bytes(content, options));
        writing = writing.ContinueWith(_ => WriteNewest(), TaskScheduler.Default);
    }

    /// <summary>Returns when everything is written.</summary>
    public void Finish() => writing.Wait();

    private void WriteNewest()
    {
        if (Interlocked.Exchange(ref newest, null) is not { } content)
            return;
        try
        {
            WholeFile.Write(path, content);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} could not be written: {exception.Message}");
        }
    }

    /// <summary>Values of no certain type are numbers or texts.</summary>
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
