using System.Numerics;

namespace Nimbara.Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Still,
    Ended,
    Cancelled,
}

public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);

/// <summary>Mouse, fingers and keys as they were sampled at the start of the frame. Points are pixels from the lower left.</summary>
public static class Pointer
{
    public static Vector2 Position => throw new NotImplementedException();
    public static bool IsDown => throw new NotImplementedException();
    public static bool WentDown => throw new NotImplementedException();
    public static bool WentUp => throw new NotImplementedException();
    /// <summary>About 0.1 a notch, positive when turned away from the player.</summary>
    public static float Wheel => throw new NotImplementedException();
    /// <summary>The mouse counts as the first finger.</summary>
    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();
}

public enum Key
{
    None, Enter, Escape, Backspace, Delete, Tab, Space, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

public static class Keys
{
    public static bool WentDown(Key key) => throw new NotImplementedException();
    public static bool IsDown(Key key) => throw new NotImplementedException();
    public static bool Shift => throw new NotImplementedException();
    public static bool Command => throw new NotImplementedException();
    /// <summary>The characters typed since the last frame.</summary>
    public static string Typed => throw new NotImplementedException();
    public static string Clipboard { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
