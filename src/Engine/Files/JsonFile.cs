using System.Text.Json;

namespace Nimbara.Engine;

/// <summary>Files that hold one thing as JSON.</summary>
public static class JsonFile
{
    /// <summary>What a file holds; null when it is not there, or damaged: then it is set aside, and what it held begins anew.</summary>
    public static T? Read<T>(string path, JsonSerializerOptions? options = null) where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllBytes(path), options) ?? throw new JsonException("It holds nothing.");
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} cannot be read, what it held begins anew: {exception.Message}");
            WholeFile.SetAside(path);
            return null;
        }
    }

    /// <inheritdoc cref="WholeFile.Write(string, Action{Stream})"/>
    public static void Write<T>(string path, T content, JsonSerializerOptions? options = null) =>
        WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(content, options));
}
