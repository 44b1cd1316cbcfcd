namespace Nimbara.ScreenRecording;

/// <summary>Shows the photo or film that was just taken, with buttons to keep it or not.</summary>
public abstract class CapturePreview : PopupFrame
{
    protected CapturePreview(bool isFilm, PushButton other)
    {
        var rim = isFilm ? new Edges(14) : new Edges(34, 34, 34, 112);
        Print = new Panel("Print")
        {
            Components = { new FitWindow(rim) }, Offset = new(0, 66), Angle = isFilm ? 0 : -2,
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
        // Between the buttons, where the camera's own was, a tap must not lose what it has just taken.
        Children.Add(new Element("Actions")
        {
            Along = Side.Bottom, Size = new(-96, 138), Offset = new(0, 120), Components = { new Shape { Fill = null, TakesTouches = true }, new Row { Spacing = 24, Stretch = true } },
            Children = { other, Save },
        });
    }

    protected Panel Print { get; }

    protected Picture Picture { get; } = new() { Fit = PictureFit.Cover };

    protected PushButton Save { get; } = new("Save") { Icon = "icons/save" };

    /// <summary>Marks it as saved. It can only be saved once.</summary>
    protected void ShowSaved() => (Save.Label.Text, Save.Icon, Save.Interactable) = ("SAVED", "icons/check", false);

    /// <summary>Keeps the print as large as the window lets it be.</summary>
    private sealed class FitWindow(Edges rim) : Component
    {
        // Photos and films show the whole screen.
        private readonly Vector2 shown = Canvas.ScreenSize;

        protected override void OnUpdate() => Element.Size = PhotoPrint.SizeOf(shown, new(Canvas.ScreenSize.X / Canvas.Scale - 188, 1640), rim);
    }
}
