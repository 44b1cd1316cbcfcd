using System.Numerics;

namespace Nimbara.Engine;

/// <summary>The keyboard at the start of the frame.</summary>
public static class Keys
{
    private static InputState Input => Runtime.Current.Input;

    /// <summary>Whether the player has typed or pressed anything, or still holds it.</summary>
    public static bool AreUsed => Input.Strokes.Count > 0;

    public static bool WentDown(Key key) => Input.WentDown(key);

    /// <summary>Checks for a key that went down, and keeps others from reacting to it as well.</summary>
    /// <returns>False if it did not go down, or somebody else has taken it.</returns>
    public static bool Take(Key key) => Input.Take(key);

    public static bool IsDown(Key key) => Input.IsDown(key);

    /// <summary>The direction of the arrow keys, or W, A, S and D, with y pointing up; zero if none of them is down.</summary>
    public static Vector2 Way => new(
        Held(Key.Right, Key.D) - Held(Key.Left, Key.A), Held(Key.Up, Key.W) - Held(Key.Down, Key.S));

    public static bool Shift => Input.IsDown(Key.Shift);

    public static string Clipboard
    {
        get => Runtime.Current.Services.Screen.Clipboard;
        set => Runtime.Current.Services.Screen.Clipboard = value;
    }

    private static int Held(Key key, Key other) => IsDown(key) || IsDown(other) ? 1 : 0;
}
