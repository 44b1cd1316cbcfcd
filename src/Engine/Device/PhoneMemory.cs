using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.Engine;

/// <summary>What a phone still knows when the program was closed meanwhile.</summary>
internal sealed class PhoneMemory
{
    private static readonly JsonSerializerOptions options = new() { WriteIndented = true, Converters = { new JsonStringEnumConverter() } };

    private string path = "";
    private bool changed;

    public double Latitude { get; set; } = 49.28579;
    public double Longitude { get; set; } = -123.01546;
    public float Heading { get; set; }
    public bool HasLocationOn { get; set; } = true;
    public bool IsOnline { get; set; } = true;
    public Dictionary<string, PermissionAnswer> Permissions { get; init; } = [];
    public List<ScheduledNotification> Notifications { get; init; } = [];

    public static PhoneMemory Load(string dataFolder)
    {
        var path = Path.Combine(dataFolder, "phone.json");
        var memory = new PhoneMemory();
        try
        {
            if (File.Exists(path))
                memory = JsonSerializer.Deserialize<PhoneMemory>(File.ReadAllBytes(path), options) ?? memory;
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The phone has forgotten its settings: {exception.Message}");
        }

        memory.path = path;
        return memory;
    }

    public void Change() => changed = true;

    public void SaveChanges()
    {
        if (!changed)
            return;
        changed = false;
        try
        {
            WholeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(this, options));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The phone could not store its settings: {exception.Message}");
        }
    }
}
