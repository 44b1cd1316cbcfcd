namespace Nimbara.UI.Look;

/// <summary>A line of a menu that leads somewhere.</summary>
public sealed class MenuRow : Element
{
    private readonly Shape ground = new() { Corner = 22, Fill = Palette.Mist, Fade = 0 };

    public MenuRow(string text) : base(text)
    {
        Size = new Vector2(0, 104);
        Components.Add(Button);
        Children.Add(
        [
            new Element("Ground") { Margin = new(-16, 4), Components = { ground } },
            new Element("Text") { Margin = new(0, 0, 60, 0), Components = { new Label(text) { Style = TextStyles.Row, Color = Palette.Text, Fit = LabelFit.Shrink } } },
            new Element("Arrow") { At = Side.Right, Size = new(44, 44), Components = { new Picture("icons/next") { Color = Palette.Text2 } } },
        ]);
        Button.StateChanged += state => ground.Fade = state switch { ControlState.Hover => 0.5f, ControlState.Pressed => 1, _ => 0 };
        Clicked.Add(static () => Sounds.Play("button-tap"));
    }

    public Button Button { get; } = new();

    /// <summary>What a click does.</summary>
    public ActionList Clicked => Button.Clicked;
}
