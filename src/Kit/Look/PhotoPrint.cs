namespace Nimbara.UI.Look;

/// <summary>A photo on paper. It is never cut: the paper takes its shape.</summary>
public static class PhotoPrint
{
    /// <param name="photo">The photo's own size.</param>
    /// <param name="room">The most that the print may take.</param>
    /// <param name="rim">The paper round the photo.</param>
    public static Vector2 SizeOf(Vector2 photo, Vector2 room, Edges rim)
    {
        var paper = new Vector2(rim.Left + rim.Right, rim.Top + rim.Bottom);
        var scale = (room - paper) / photo;
        return photo * Math.Min(scale.X, scale.Y) + paper;
    }
}
