namespace Nimbara.Engine;

public sealed record WindowOptions
{
    public string Title { get; init; } = "Nimbara";

    /// <summary>The key of the picture that stands for the program, among the assets that its start made known.</summary>
    public string? Icon { get; init; }

    /// <summary>Where settings, saved games and the log are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The first size, which shrinks to what the monitor has room for.</summary>
    public int Width { get; init; } = 540;

    public int Height { get; init; } = 1170;
}
