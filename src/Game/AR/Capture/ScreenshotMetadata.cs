using System.Globalization;
using System.Text.Json;

namespace Nimbara.ScreenRecording;

/// <summary>The metadata of a photo, saved beside it in a JSON file of the same name.</summary>
public sealed class ScreenshotMetadata
{
    /// <summary>The separators depend on the device's culture.</summary>
    public const string TimeFormat = "MM/dd/yyyy HH:mm:ss";

    /// <summary><see cref="CreatureType.UNKNOWN"/> for a photo without a creature.</summary>
    public CreatureType CreatureType { get; set; }

    /// <summary>Local time.</summary>
    public string CapturedTime { get; set; } = Clock.Now.ToString(TimeFormat, CultureInfo.CurrentCulture);

    public PhotoLocation CreatureLocation { get; set; } = new(0, 0);

    /// <summary>-1 for none.</summary>
    public float Rating { get; set; } = -1;

    /// <summary>The content of a file, or the defaults if it cannot be read.</summary>
    public static ScreenshotMetadata Read(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<ScreenshotMetadata>(File.ReadAllText(path)) ?? new();
        }
        catch (Exception exception) when (exception is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Path.GetFileName(path)} cannot be read: {exception.Message}");
            return new();
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this);
}

/// <param name="x">The latitude, in degrees.</param>
/// <param name="y">The longitude.</param>
public sealed record PhotoLocation(double x, double y);
