namespace Nimbara.Engine;

/// <summary>The keyboard as it was sampled at the start of the frame.</summary>
public static class Keys
{
    private static InputState Input => Runtime.Current.Input;

    public static bool WentDown(Key key) => Input.WentDown(key);

    /// <summary>Whoever acts on a key that went down keeps it from the others.</summary>
    /// <returns>False when somebody else has taken it.</returns>
    public static bool Take(Key key) => Input.Take(key);

    public static bool IsDown(Key key) => Input.IsDown(key);

    public static bool Shift => Input.IsDown(Key.Shift);

    /// <summary>Control, or Command on a Mac.</summary>
    public static bool Command => Input.IsDown(Key.Command);

    /// <summary>The characters typed since the last frame.</summary>
    public static string Typed => Input.Typed;

    public static string Clipboard
    {
        get => Runtime.Current.Services.Screen.Clipboard;
        set => Runtime.Current.Services.Screen.Clipboard = value;
    }
}
