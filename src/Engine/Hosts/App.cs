using System.Reflection;

namespace Nimbara.Engine;

/// <summary>The program itself.</summary>
public static class App
{
    private static AppState State => Runtime.Current.App;

    /// <summary>What players call it.</summary>
    public static string Name { get; internal set; } = "Nimbara";

    /// <summary>Three components, such as "1.4.2".</summary>
    public static string Version { get; set; } = "1.0.0";

    /// <summary>Where saved games, settings and the log are kept.</summary>
    public static string DataFolder => Runtime.Current.Services.DataFolder;

    /// <summary>Whether the player is looking at the game. Components are told of changes.</summary>
    public static bool IsFocused => State.IsFocused;

    /// <summary>The frame rate, at most 60.</summary>
    public static int FramesPerSecond
    {
        get => State.FramesPerSecond;
        set => State.FramesPerSecond = Math.Clamp(value, 1, 60);
    }

    /// <summary>Keeps the system from switching off the screen while the game is visible.</summary>
    public static bool KeepsScreenAwake
    {
        get => State.KeepsScreenAwake;
        set => State.KeepsScreenAwake = value;
    }

    /// <summary>Ends the program as if the player had closed the window: the game loses the focus first, and may still save.</summary>
    public static void Quit() => State.Close();

    /// <summary>
    /// Compiles the whole game on another thread, so that nothing stutters when it is used for the first time. Call it once
    /// the game is up, because it would slow down the start. Without a window it does nothing.
    /// </summary>
    public static void CompileRest()
    {
        if (Camera.HasPicture && Assembly.GetEntryAssembly() is { } program)
            EarlyCompiler.Begin(program);
    }

    /// <summary>Makes the program wait for work before it ends, such as a save, but for no longer than 5 s.</summary>
    public static void HoldOpen(Task work) => State.HoldOpen(work);

    /// <summary>Completes when that work is finished, or has taken too long.</summary>
    public static Task WhenDone() => State.WhenDone();
}
