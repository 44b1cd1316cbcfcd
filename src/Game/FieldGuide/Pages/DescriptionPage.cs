namespace Nimbara.UI.Dex;

/// <summary>The first page of a creature: a taped-in photo, and a description.</summary>
public sealed class DescriptionPage : Element
{
    /// <param name="page">Its content.</param>
    /// <param name="isPhoto">Whether the picture is one of the player's photos.</param>
    public DescriptionPage(DexPage page, bool isPhoto) : base("Description")
    {
        Margin = 0;
        // Less is cut off a tall photo in a square.
        var width = isPhoto && page.EntryImage is { Size: var size } && size.Y > size.X ? 540 : 804;
        Components.Add(new Shape { Corner = 20, Fill = Color.Hex("FFFAEE"), Shadow = new(new(0, -6), 10, Palette.Shade.At(0.26f)) });
        Children.Add(
        [
            new Element("Photo")
            {
                At = Side.Top, Size = new(width, 540), Offset = new(0, -48), Angle = -1.2f,
                Components = { new Shape { Fill = Color.White, Shadow = new(new(0, -8), 10, Palette.Shade.At(0.25f)) } },
                Children =
                {
                    new Element
                    {
                        Margin = 18, Components = { new Shape { Fill = Fill.TopDown(Color.Hex("5FA9B0"), Color.Hex("FFD9AE")) }, new Mask() },
                        Children = { new EntryPicture(page.EntryImage, isPhoto, new(60, 12)) },
                    },
                },
            },
            Tape(122 - width / 2, -34, 8), Tape(width / 2 - 122, -26, -9),
            new Element("Text")
            {
                Margin = new(74, 636, 64, 40),
                Components = { new Label(page.EntryInfo) { Style = TextStyles.Body with { Size = 37, Line = 52 }, Color = Palette.Text, Align = Side.TopLeft } },
            },
        ]);
    }

    private static Element Tape(float x, float y, float angle) => new("Tape")
    {
        At = Side.Top, Pivot = Side.Center, Size = new(150, 46), Offset = new(x, y - 16), Angle = angle,
        Components = { new Shape { Corner = 4, Fill = Color.Hex("FFE08A").At(0.82f) } },
    };
}
