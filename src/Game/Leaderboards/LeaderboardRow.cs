using System.Globalization;

namespace Nimbara.Leaderboards;

/// <summary>A player in the table. Names are shown exactly as typed.</summary>
public sealed class LeaderboardRow : Element
{
    private static readonly Color[] medals = [Palette.Yellow, Color.Hex("D5DEE2"), Color.Hex("E3A877")];

    /// <summary>The name of the player's own row.</summary>
    public const string OwnName = "Own row";

    public LeaderboardRow(ProcessedLeaderboardEntry entry, bool isPlayer) : base(isPlayer ? OwnName : entry.PlayerName)
    {
        var hasMedal = entry.Position <= medals.Length;
        Size = new Vector2(0, 116);
        Components.Add(new Group { Opacity = 0 });
        Components.Add(new Shape
        {
            Corner = 30, Fill = isPlayer ? Color.Hex("FFF2C9") : Color.White, Border = isPlayer ? new(7, Palette.Yellow) : new(3, Palette.Hairline),
        });
        Children.Add(
        [
            new Element("Place")
            {
                At = Side.Left, Pivot = Side.Center, Size = new(92), Offset = new(76, 0),
                Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 8, Fill = hasMedal ? medals[entry.Position - 1] : Color.Clear } },
                Children = { new Element { Margin = 0, Components = { Number(entry.Position, "0", Side.Center) } } },
            },
            new Element("Name")
            {
                Margin = new(142, 0, 400, 0),
                Components =
                {
                    new Label(entry.PlayerName)
                    {
                        Style = TextStyles.Row with { Weight = isPlayer ? Weight.Bold : Weight.Medium }, Color = Palette.Text, Literal = true,
                        Fit = LabelFit.Shrink,
                    },
                },
            },
            new Element("Score") { At = Side.Right, Size = new(236, 60), Offset = new(-146, 0), Components = { Number(entry.Score, "#,0", Side.Right) } },
        ]);
        if (entry.Rewards is [var first, ..])
            Children.Add(new Element("Reward") { At = Side.Right, Size = new(84), Offset = new(-34, 0), Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(first) } } });
    }

    private static Label Number(int number, string format, Vector2 align) =>
        new(number.ToString(format, CultureInfo.InvariantCulture)) { Style = TextStyles.Item, Color = Palette.Text, Align = align };
}
