namespace Nimbara.Engine;

/// <summary>The program itself.</summary>
public static class App
{
    private static AppState State => Runtime.Current.App;

    /// <summary>Three components, such as "1.4.2".</summary>
    public static string Version { get; set; } = "1.0.0";

    /// <summary>One folder per user, or the one that the program was told.</summary>
    public static string DataFolder => Runtime.Current.Services.DataFolder;

    /// <summary>Whether the player looks at the game; components hear of changes.</summary>
    public static bool IsFocused => State.IsFocused;

    /// <summary>The loop keeps to it, at most 60.</summary>
    public static int FramesPerSecond
    {
        get => State.FramesPerSecond;
        set => State.FramesPerSecond = Math.Clamp(value, 1, 60);
    }

    /// <summary>The system does not switch the screen off while the game can be seen.</summary>
    public static bool KeepsScreenAwake
    {
        get => State.KeepsScreenAwake;
        set => State.KeepsScreenAwake = value;
    }

    /// <summary>Ends the program as closing the window does: the focus is lost first.</summary>
    public static void Quit() => State.Close();

    /// <summary>Work that the program finishes before it ends, such as a save under way; it waits 5 s at most.</summary>
    public static void HoldOpen(Task work) => State.HoldOpen(work);

    /// <summary>Ends when that work is finished, or has taken as long as it may.</summary>
    public static Task WhenDone() => State.WhenDone();
}
