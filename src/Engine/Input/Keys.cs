namespace Nimbara.Engine;

/// <summary>The keyboard as it was sampled at the start of the frame.</summary>
public static class Keys
{
    private static InputState Input => Runtime.Current.Input;

    public static bool WentDown(Key key) => Input.WentDown(key);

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
