namespace Drennic.Ads;

/// <summary>One thing, one line, one joke.</summary>
public sealed class ThingPoster : Element
{
    public ThingPoster(string headline, string line, string picture, string company, string slogan) : base("Poster")
    {
        Margin = 0;
        Components.Add(new Shape { Fill = BoardSky.Evening });
        Children.Add(
        [
            new Isobars(0.34f),
            Text(headline, new TextStyle(Weight.Bold, 170, 180, Spacing: -6), 610),
            Text(line, TextStyles.Moment, 420),
            new Element("Thing") { Size = new(760), Offset = new(0, -120), Components = { new Picture(picture) { Shadow = new(new(0, -30), 26, Palette.Shade.At(0.22f)) }, new Drift(height: 16, seconds: 5) } },
            Text(company, TextStyles.Panel, -700),
            Text(slogan, TextStyles.Body with { Size = 40 }, -770),
        ]);
    }

    private static Element Text(string text, TextStyle style, float height) => new(text)
    {
        Size = new(1000, 320), Offset = new(0, height), Components = { new Label(text) { Style = style, Color = Palette.Text, Align = Side.Center, Fit = LabelFit.Shrink } },
    };
}
