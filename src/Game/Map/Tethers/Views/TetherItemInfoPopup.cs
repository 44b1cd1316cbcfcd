namespace Nimbara.Maps.POI;

/// <summary>What a tether item may bring, and how likely each thing is.</summary>
public sealed class TetherItemInfoPopup(Element content) : Component
{
    public void Configure(TetherItemModel item)
    {
        var (light, dark) = TetherColorPainter.GetColorByType(item.TetherItemType);
        content.Children.Add(
        [
            new Element("Item")
            {
                Components = { new Row { Padding = new(16, 0), Spacing = 36, Align = Side.Left, FitHeight = true } },
                Children =
                {
                    new Element("Well")
                    {
                        Size = new(272, 236),
                        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 20, Fill = light, Border = new(6, Color.Mix(light, dark, 0.25f)) } },
                        Children = { new Element("Picture") { Size = new(180), Components = { new Picture(item.SpriteAssetKey) } } },
                    },
                    new Element("Words")
                    {
                        Grow = 1, Components = { new Column { Spacing = 16, Stretch = true, Align = Side.Left, FitHeight = true } },
                        Children =
                        {
                            new Element("Name") { Components = { new Label(item.TetherItemName) { Style = TextStyles.PopUp, Color = Palette.Text, Fit = LabelFit.Height } } },
                            new Element("Facts")
                            {
                                Components = { new Row { Spacing = 32, FitHeight = true, Align = Side.Left } }, Children = { Fact.Hours(item.Duration), Fact.Uses(item.NumberOfUses) },
                            },
                        },
                    },
                },
            },
            RewardCell.Grid(RewardCell.Chances(item.GetRewardOdds(), item.TetherItemType)),
        ]);
    }
}
