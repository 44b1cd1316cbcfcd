namespace Drennic.Util;

/// <summary>Keeps its element on the screen. The element must be anchored to the middle of its canvas.</summary>
public sealed class KeepUIElementOnScreen : Component
{
    protected override void OnLateUpdate()
    {
        var room = (Canvas.SafeArea.Size - Element.Rect.Size) / 2;
        var offset = new Vector2(Within(Element.Offset.X, room.X), Within(Element.Offset.Y, room.Y));
        if (offset != Element.Offset)
            Element.Offset = offset;
    }

    /// <summary>Of what is larger than the screen, the right and the upper edge are seen.</summary>
    private static float Within(float place, float room) => room > 0 ? Math.Clamp(place, -room, room) : room;
}
