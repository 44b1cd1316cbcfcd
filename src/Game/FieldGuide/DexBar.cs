namespace Nimbara.UI.Dex;

/// <summary>The bar on top of the notebook: its title, a way back, and the close button.</summary>
public sealed class DexBar : Element
{
    public const float BarHeight = 152;

    private readonly Label title = new() { Style = TextStyles.PopUp, Color = Palette.Text, Fit = LabelFit.Shrink };
    private readonly Label details = new() { Style = TextStyles.Label, Color = Palette.Text2 };
    private readonly Element titlePlace;
    private readonly HexagonSign sign = new("icons/journal", 100) { At = Side.Left, Offset = new(32, 0) };

    public DexBar() : base("Bar")
    {
        titlePlace = new Element("Title") { Components = { title } };
        (Along, Size) = (Side.Top, new Vector2(0, BarHeight));
        Components.Add(new Shape { Fill = Color.White, TakesTouches = true });
        Children.Add(
        [
            new Element("Line") { Along = Side.Bottom, Size = new(0, 3), Components = { new Shape { Fill = Palette.Hairline } } },
            sign, BackButton, titlePlace,
            new Element("Details") { Margin = new(162, 92, 152, 18), Components = { details } },
            CloseButton,
        ]);
        Show("Field guide");
    }

    /// <summary>Leads from a creature back to the list.</summary>
    public RoundButton BackButton { get; } = new("icons/back", "Back to the list") { At = Side.Left, Offset = new(36, 0), Radius = 44, Sound = "tab" };

    public RoundButton CloseButton { get; } = new("icons/close", "Close") { At = Side.Right, Offset = new(-32, 0), Radius = 44, Sound = "" };

    /// <param name="name">The title.</param>
    /// <param name="more">In smaller letters below it.</param>
    /// <param name="hasWayBack">Whether there is a list to go back to.</param>
    public void Show(string name, string more = "", bool hasWayBack = false)
    {
        (title.Text, details.Text) = (name, more);
        titlePlace.Margin = new Edges(160, 0, 152, more.Length > 0 ? 44 : 0);
        (sign.Active, BackButton.Active) = (!hasWayBack, hasWayBack);
    }
}
