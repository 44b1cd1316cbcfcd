using System.Globalization;

namespace Drennic.Cloud;

/// <summary>Values that are published for the game, merged with defaults of its own.</summary>
public interface IRemoteConfig
{
    Task Initialize();

    Task SetFetchSettings(TimeSpan timeout, TimeSpan minimumInterval);

    /// <summary>Fetches what is published and puts it in force; false when nothing changed.</summary>
    Task<bool> FetchAndActivate();

    /// <summary>Objects and lists are kept as their JSON.</summary>
    Task SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>The value in force: published, else the default.</summary>
    bool TryGetValue(string name, out RemoteValue value);
}

/// <summary>A value as text; reading it as something that it is not raises a <see cref="FormatException"/>.</summary>
public readonly record struct RemoteValue(string Text)
{
    public long Long => long.TryParse(Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw Unreadable("a whole number");

    public double Double => double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw Unreadable("a number");

    public bool Bool => Text.ToLowerInvariant() switch
    {
        "true" or "1" => true,
        "false" or "0" => false,
        _ => throw Unreadable("true or false"),
    };

    /// <summary>Such as 00:30:00 or 1.00:00:00.</summary>
    public TimeSpan TimeSpan => TimeSpan.TryParseExact(Text, "c", CultureInfo.InvariantCulture, out var span)
        ? span
        : throw Unreadable("a time span");

    private FormatException Unreadable(string kind) => new($"\"{Text}\" is not {kind}.");
}
