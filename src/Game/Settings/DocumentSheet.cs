namespace Nimbara.UI.PopUps;

/// <summary>A sheet for a long text, with a sign that it is loading.</summary>
internal sealed class DocumentSheet
{
    public DocumentSheet(string icon, string title)
    {
        var text = new Label { Style = TextStyles.Body, Color = Palette.Text, Align = Side.TopLeft, Fit = LabelFit.Height };
        Adapter = new MarkdownAdapter { RenderSettings = Typography };
        var body = new LinkedText(text) { Components = { Adapter } };
        Dots = new Element("Loading") { Size = new(0, 160), Components = { new LoadingDots() } };
        Sheet = new Sheet(icon, title) { MinSize = new(0, 1200), Body = { Children = { Dots, body } } };
    }

    public Sheet Sheet { get; }

    public MarkdownAdapter Adapter { get; }

    public SceneObject Dots { get; }

    public static MarkdownRenderingSettings Typography => new()
    {
        UnorderedListBullet = "•",
        BulletOffsetPixels = 36,
        LinkColor = Palette.Teal,
        Levels = [new(1.5f, bold: true, underline: false, verticalSpacing: 0.3f), new(1.15f, bold: true, underline: false, verticalSpacing: 0.2f)],
    };
}
