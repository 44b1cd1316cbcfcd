namespace Nimbara.Engine;

public sealed record WindowOptions
{
    public string Title { get; init; } = App.Name;

    /// <summary>The key of the window's icon among the assets.</summary>
    public string? Icon { get; init; }

    /// <summary>The folder for settings, saved games and the log, or null for a temporary one.</summary>
    public string? DataFolder { get; init; }

    /// <summary>With <see cref="Height"/>, the initial size. It shrinks to fit the monitor.</summary>
    public int Width { get; init; } = 540;

    public int Height { get; init; } = 1170;
}
