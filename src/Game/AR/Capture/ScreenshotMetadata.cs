using System.Globalization;
using System.Text.Json;

namespace Nimbara.ScreenRecording;

/// <summary>What is kept beside a photo, in a JSON file of the same name.</summary>
public sealed class ScreenshotMetadata
{
    /// <summary>The separators are those of the device.</summary>
    public const string TimeFormat = "MM/dd/yyyy HH:mm:ss";

    /// <summary><see cref="CreatureType.UNKNOWN"/> for a photo without a creature.</summary>
    public CreatureType CreatureType { get; set; }

    /// <summary>On the player's wall clock.</summary>
    public string CapturedTime { get; set; } = Clock.Now.ToString(TimeFormat, CultureInfo.CurrentCulture);

    public PhotoLocation CreatureLocation { get; set; } = new(0, 0);

    /// <summary>-1 for none.</summary>
    public float Rating { get; set; } = -1;

    /// <summary>What a file says, or the defaults when it cannot be read.</summary>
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
