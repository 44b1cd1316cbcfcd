namespace Drennic.Merge;

/// <summary>The item on its own above its whole chain.</summary>
public sealed class ItemProgressionTemplate : PopupFrame
{
    public ItemProgressionTemplate()
    {
        var picture = new Picture();
        var name = new Label { Style = TextStyles.Panel, Color = Palette.Text, Fit = LabelFit.Height };
        var level = new Label { Style = TextStyles.Label, Color = Color.Hex("8A5600"), Fit = LabelFit.Height };
        var text = new Label { Style = TextStyles.Small, Color = Palette.Text2, Fit = LabelFit.Height };
        var chain = Frames(1);
        var produces = Frames(MergeItemProgressionPopUp.ProducedFrameScale);
        var producesNext = Frames(MergeItemProgressionPopUp.ProducedFrameScale);
        var panel = new Panel("Chain")
        {
            Size = new(920, 0), Components = { new Column { Padding = new(52, 52, 52, 48), Spacing = 32, Stretch = true, FitHeight = true } },
            Children =
            {
                new Element("Item")
                {
                    Components = { new Row { Spacing = 32, Align = Side.Left, FitHeight = true } },
                    Children =
                    {
                        new Element("Well")
                        {
                            Size = new(224, 200), Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 18, Fill = Color.Hex("FFE29A") } },
                            Children = { new Element("Picture") { Size = new(168), Components = { picture } } },
                        },
                        new Element("Words")
                        {
                            Grow = 1, Components = { new Column { Spacing = 6, Stretch = true, FitHeight = true } },
                            Children = { Text(name), Text(level), Text(text) },
                        },
                    },
                },
                chain, Section("Gives", produces), Section("Gives at the next level", producesNext),
            },
        };
        Show(panel, name);
        Components.Add(new MergeItemProgressionPopUp
        {
            ItemImage = picture, ItemNameDisplay = name, ItemLevelDisplay = level, BottomText = text,
            ProgressionGrid = chain, ProducesGrid = produces, ProducesAtNextLevelGrid = producesNext,
        });
    }

    private static Element Text(Label label) => new("Text") { Components = { label } };

    private static Element Frames(float scale) => new("Frames")
    {
        Components = { new Grid { Cell = ProgressionItemFrameView.FullSize * scale, Spacing = new(18 * scale), Align = Side.Top, FitHeight = true } },
    };

    private static Element Section(string title, Element frames) => new(title)
    {
        Components = { new Column { Spacing = 14, Stretch = true, FitHeight = true } },
        Children = { Text(new Label(title) { Style = TextStyles.Label, Color = Palette.Text2, Align = Side.Center, Fit = LabelFit.Height }), frames },
    };
}
