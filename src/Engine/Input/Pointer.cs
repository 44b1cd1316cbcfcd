using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Mouse and fingers as they were sampled at the start of the frame. Points are pixels from the lower left.</summary>
public static class Pointer
{
    private const float WheelStep = 0.1f;

    private static InputState Input => Runtime.Current.Input;

    public static Vector2 Position => Input.Position;

    public static bool IsDown => Input.IsPointerDown;

    public static bool WentDown => Input.PointerWentDown;

    public static bool WentUp => Input.PointerWentUp;

    /// <summary>The right button of a mouse, which only developers' tools ask for.</summary>
    public static bool IsRightDown => Input.IsRightDown;

    /// <summary>It went up because something came between, such as a pop-up: the player has not let go, and means nothing by it.</summary>
    public static bool WasCancelled => Input.PointerWasCancelled;

    /// <summary>About 0.1 a notch, positive when turned away from the player.</summary>
    public static float Wheel => Input.Notches * WheelStep;

    /// <summary>The mouse counts as the first finger.</summary>
    public static IReadOnlyList<Touch> Touches => Input.Touches;

    /// <summary>Without it only the first finger is felt.</summary>
    public static bool MultiTouch
    {
        get => Input.MultiTouch;
        set => Input.MultiTouch = value;
    }

    /// <summary>Ends what the player holds or drags, for something comes between. The next press counts again.</summary>
    public static void Cancel() => Input.CancelPresses();
}
