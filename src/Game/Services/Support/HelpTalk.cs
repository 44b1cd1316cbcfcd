using System.Text.Json;

namespace Nimbara.HelpDesk;

/// <summary>What was said at the help desk, kept in a file.</summary>
public sealed class HelpTalk
{
    private readonly string file;

    public HelpTalk(string file)
    {
        this.file = file;
        try
        {
            if (File.Exists(file))
                Lines.AddRange(JsonSerializer.Deserialize<List<string>>(File.ReadAllText(file)) ?? []);
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The talk with the help desk cannot be read and begins anew: {exception.Message}");
        }
    }

    /// <summary>The player's own, from the first on.</summary>
    public List<string> Lines { get; } = [];

    public void Add(string line)
    {
        Lines.Add(line);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, JsonSerializer.Serialize(Lines));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The talk with the help desk cannot be kept: {exception.Message}");
        }
    }
}
