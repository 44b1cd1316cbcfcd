namespace Nimbara.Engine;

/// <summary>Looks at the 2D tree as a player does: what is switched off, faded out or cut off is not there.</summary>
internal sealed class ScreenReader
{
    private const float LeastOpacity = 0.02f;

    private readonly List<Sight> sights = [];

    /// <summary>Something that is seen: the part of the screen where it shows, and what it reads if it is text.</summary>
    public readonly record struct Sight(Element Element, Rect Place, string Text);

    private ScreenReader() { }

    /// <summary>All that is seen now, in the order in which it is drawn.</summary>
    public static IReadOnlyList<Sight> Look()
    {
        // What came up at the end of the frame stands where it will be drawn.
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
