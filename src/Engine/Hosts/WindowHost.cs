namespace Nimbara.Engine;

public sealed record WindowOptions
{
    public string Title { get; init; } = "Nimbara";
    public required string DataFolder { get; init; }
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 1170;
}

/// <summary>Plays the game in a real window, with its sound and its pointer.</summary>
public static class WindowHost
{
    /// <summary>Opens the window, calls <paramref name="start"/>, and returns when the window is closed.</summary>
    /// <returns>The program's exit status: 1 when there is no display.</returns>
    public static int Run(WindowOptions options, Action start) => throw new NotImplementedException();
}
