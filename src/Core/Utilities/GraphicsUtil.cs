namespace Drennic.Util;

public static class GraphicsUtil
{
    /// <summary>Subtracts <paramref name="factor"/>, which is out of 255, from red, green and blue. The result is opaque.</summary>
    public static Color DarkenColor(Color origColor, float factor) =>
        new(Darken(origColor.R, factor), Darken(origColor.G, factor), Darken(origColor.B, factor));

    /// <summary>Whether a point is in front of the camera and inside the window, excluding its edges.</summary>
    public static bool IsScreenSpacePosOnScreen(Vector3 screenPos) =>
        screenPos is { X: > 0, Y: > 0, Z: > 0 } && screenPos.X < Canvas.ScreenSize.X && screenPos.Y < Canvas.ScreenSize.Y;

    private static float Darken(float part, float factor) => Math.Clamp(part - factor / 255, 0, 1);
}
