namespace Nimbara.Engine;

/// <summary>The program itself.</summary>
public static class App
{
    /// <summary>Three components, such as "1.4.2".</summary>
    public static string Version { get; set; } = "1.0.0";

    /// <summary>One folder per user, or the one that the program was told.</summary>
    public static string DataFolder => Runtime.Current.Services.DataFolder;

    public static bool IsFocused => throw new NotImplementedException();

    /// <summary>The loop keeps to it, at most 60.</summary>
    public static int FramesPerSecond { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Ends the program as closing the window does: the focus is lost first.</summary>
    public static void Quit() => throw new NotImplementedException();
}
