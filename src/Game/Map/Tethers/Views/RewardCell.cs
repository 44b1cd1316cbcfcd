namespace Nimbara.Maps.POI;

/// <summary>A thing that may come, or has come, with its chance or level.</summary>
internal sealed class RewardCell : Element
{
    public static readonly Vector2 Full = new(168, 186);

    private RewardCell(ItemID item, string text, TetherType type) : base(text)
    {
        var (light, dark) = TetherColorPainter.GetColorByType(type);
        Size = Full;
        Components.Add(new Shape { Corner = 26, Fill = light });
        Children.Add(
        [
            new Element("Picture") { At = Side.Top, Size = new(112), Offset = new(0, -16), Components = { new Picture(NimbaraUtils.GenerateItemSpriteAssetKey(item.MergeTreeId, item.Level)) } },
            new Element("Text")
            {
                Along = Side.Bottom, Size = new(0, 44), Offset = new(0, 8),
                Components = { new Label(text) { Style = TextStyles.Label with { Weight = Weight.Bold, Size = 32 }, Color = dark, Align = Side.Center } },
            },
        ]);
    }

    public static Element Grid(IEnumerable<RewardCell> cells)
    {
        var grid = new Element("Cells") { Components = { new Grid { Cell = Full, Spacing = new(12), Align = Side.Top, FitHeight = true } } };
        foreach (var cell in cells)
            grid.Children.Add(cell);
        return grid;
    }

    public static IEnumerable<RewardCell> Chances(WeightedList<ItemOdds> odds, TetherType type) =>
        odds.GetRewardDisplayDict().Select(chance => new RewardCell(new ItemID(chance.Key.MergeTreeID, chance.Key.Level), $"{chance.Value}%", type));

    public static IEnumerable<RewardCell> Rewards(IEnumerable<ItemID> rewards, TetherType type) =>
        rewards.Select(item => new RewardCell(item, $"Lv. {item.Level}", type));
}
