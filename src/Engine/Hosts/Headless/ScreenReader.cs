namespace Nimbara.Engine;

/// <summary>Sees the 2D tree as a player does, without anything that is inactive, faded out or cut off.</summary>
internal sealed class ScreenReader
{
    private const float LeastOpacity = 0.02f;

    private readonly List<Sight> sights = [];

    /// <summary>A visible element, the part of the screen that it covers, and its text, if any.</summary>
    public readonly record struct Sight(Element Element, Rect Place, string Text);

    private ScreenReader() { }

    /// <summary>Everything that is visible now, in drawing order.</summary>
    public static IReadOnlyList<Sight> Look()
    {
        // Elements that were added at the end of the frame have not been laid out yet.
        Runtime.Current.Canvases.Layout();
        var reader = new ScreenReader();
        var window = Runtime.Current.Services.Screen.Size;
        foreach (var canvas in Scenes.GetAll<Canvas>().OrderBy(canvas => canvas.Order))
            reader.Look(canvas.Element, new Rect(0, 0, window.X, window.Y), opacity: 1);
        return reader.sights;
    }

    private void Look(Element element, Rect view, float opacity)
    {
        if (!element.Exists() || !element.IsActiveInScene)
            return;
        if (element.Get<Group>() is { Enabled: true } group)
            opacity *= group.Opacity;
        if (opacity < LeastOpacity)
            return;

        var place = Canvas.PlaceOnScreen(element);
        if (Overlaps(place, view))
            sights.Add(new Sight(element, Cut(place, view), TextOf(element, opacity)));
        if (element.Get<Mask>() is { Enabled: true })
            view = Cut(view, place);
        foreach (var child in element.Children)
        {
            if (child is Element below)
                Look(below, view, opacity);
        }
    }

    private static string TextOf(Element element, float opacity)
    {
        if (element.Get<Label>() is not { IsRunning: true } label || label.Color.A * label.Fade * opacity < LeastOpacity)
            return "";
        return OnOneLine(label.PlainText);
    }

    public static string OnOneLine(string text) => string.Join(' ', text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries));

    private static bool Overlaps(Rect a, Rect b) =>
        a.Left < b.Right && b.Left < a.Right && a.Bottom < b.Top && b.Bottom < a.Top;

    private static Rect Cut(Rect a, Rect b)
    {
        var (left, bottom) = (Math.Max(a.Left, b.Left), Math.Max(a.Bottom, b.Bottom));
        return new Rect(left, bottom, Math.Max(0, Math.Min(a.Right, b.Right) - left), Math.Max(0, Math.Min(a.Top, b.Top) - bottom));
    }
}
