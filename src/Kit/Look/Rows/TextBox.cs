namespace Nimbara.UI.Look;

/// <summary>A line for the player to write on.</summary>
public sealed class TextBox : Element
{
    private static readonly Border rest = new(4, Palette.Rule);

    private readonly Shape paper = new() { Corner = 28, Fill = Color.White, Border = rest, TakesTouches = true };

    /// <param name="placeholder">Stands there until something is written.</param>
    public TextBox(string placeholder) : base(placeholder)
    {
        Size = new Vector2(720, 112);
        Field = new TextField
        {
            Label = new Label { Style = TextStyles.Body, Color = Palette.Text, Wraps = false },
            Placeholder = new Label(placeholder) { Style = TextStyles.Body, Color = Palette.Text2, Wraps = false },
        };
        Components.Add(paper);
        Components.Add(Field);
        Children.Add(new Element("Window")
        {
            Margin = new(32, 12), Components = { new Mask() },
            Children =
            {
                new Element("Text") { Margin = 0, Components = { Field.Label } },
                new Element("Placeholder") { Margin = 0, Components = { Field.Placeholder } },
            },
        });
        Field.StateChanged += _ => Outline();
    }

    public TextField Field { get; }

    /// <summary>Marks the text as wrong.</summary>
    public bool HasError { get; set { field = value; Outline(); } }

    private void Outline() =>
        paper.Border = HasError ? new(6, Palette.Red) : Field.IsFocused ? new(6, Palette.Teal) : rest;
}
