using System.Numerics;

namespace Nimbara.Engine;

public sealed record HeadlessOptions
{
    /// <inheritdoc cref="WindowOptions.DataFolder"/>
    public string? DataFolder { get; init; }

    public int Seed { get; init; } = 1;
    public DateTimeOffset Start { get; init; } = new(2026, 6, 1, 9, 0, 0, TimeSpan.Zero);
    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;
    public Vector2 Window { get; init; } = new(540, 1170);

    /// <summary>Whether the camera films the street outside. Painting that takes seconds, so without it there is only a horizon.</summary>
    public bool HasStreet { get; init; }

    /// <summary>Answers web requests. Without it, the player is offline.</summary>
    public HttpMessageHandler? Network { get; init; }
}
