namespace Nimbara.ScreenRecording;

/// <summary>Shows the photo or film that was just taken, with buttons to keep it or not.</summary>
public abstract class CapturePreview : PopupFrame
{
    private static readonly Vector2 room = new(892, 1640);

    protected CapturePreview(bool isFilm, PushButton other)
    {
        var rim = isFilm ? new Edges(14) : new Edges(34, 34, 34, 112);
        Print = new Panel("Print")
        {
            // Both show the whole screen.
            Size = PhotoPrint.SizeOf(Canvas.ScreenSize, room, rim), Offset = new(0, 66), Angle = isFilm ? 0 : -2,
            Surface = { Corner = isFilm ? 40 : 18, Fill = isFilm ? Palette.Ink : Color.White },
            Children =
            {
                new Element("Picture")
                {
                    Margin = rim, Components = { new Shape { Corner = isFilm ? 28 : 8, Fill = Palette.Ink }, new Mask() },
                    Children = { new Element { Margin = 0, Components = { Picture } } },
                },
            },
        };
        (other.Grow, Save.Grow, other.Size, Save.Size) = (1, 1, new(0, 138), new(0, 138));
        Show(Print, new Label());
        Children.Add(new Element("Actions")
        {
            Along = Side.Bottom, Size = new(-96, 138), Offset = new(0, 120), Components = { new Row { Spacing = 24, Stretch = true } }, Children = { other, Save },
        });
    }

    protected Panel Print { get; }

    protected Picture Picture { get; } = new() { Fit = PictureFit.Cover };

    protected PushButton Save { get; } = new("Save") { Icon = "icons/save" };

    /// <summary>Marks it as saved. It can only be saved once.</summary>
    protected void ShowSaved() => (Save.Label.Text, Save.Icon, Save.Interactable) = ("SAVED", "icons/check", false);
}
