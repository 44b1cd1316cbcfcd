using System.Globalization;

namespace Nimbara.UI.Look;

/// <summary>How far it is to the next level, and what that one gives.</summary>
public sealed class NextLevel : Panel
{
    private readonly ProgressBar bar = new() { Fill = Palette.Coral, Light = Color.Hex("FFC6BA") };
    private readonly Label count = new() { Style = TextStyles.Item, Color = Palette.Text, Align = Side.Center };
    private readonly Label next = new() { Style = TextStyles.Label, Color = Palette.Text2, Align = Side.Center, Fit = LabelFit.Height };
    private readonly LevelGifts gifts = new() { Size = new(0, 188) };
    private readonly ProgressionBarView progress;
    private readonly Element number;

    public NextLevel() : base("Next level")
    {
        progress = new ProgressionBarView { FillBar = bar, ProgressionText = count };
        number = new Element("Count")
        {
            Size = new(230, 74), Components = { new Shape { Corner = 38, Fill = Color.White, Border = new(3, Palette.Hairline) } },
            Children = { new Element { Margin = 0, Components = { count } } },
        };
        Size = new Vector2(920, 0);
        Components.Add(new Column { Padding = new(64, 196, 64, 56), Spacing = 32, Stretch = true, FitHeight = true });
        Children.Add(
        [
            new Element("Badge")
            {
                IgnoresLayout = true, AnchorMin = Side.Top, AnchorMax = Side.Top, Size = new(300), Offset = new(0, 10),
                Components =
                {
                    new Shape { Form = ShapeForm.Hexagon, Corner = 22, Fill = Fill.TopDown(Color.Hex("FF9484"), Palette.Coral), Border = new(10, Palette.Foam) },
                },
                Children = { new Element { Margin = 0, Components = { Level } } },
            },
            new Element("Bar") { Size = new(0, 60), Components = { bar }, Children = { number } },
            new Element("Text") { Components = { next } },
            gifts,
            Okay,
        ]);
    }

    public Label Level { get; } = new() { Style = new TextStyle(Weight.Bold, 128, 136, Spacing: -4), Color = Palette.Text, Align = Side.Center };

    public PushButton Okay { get; } = new("Okay") { Size = new(0, 132), Label = { Style = TextStyles.BigButton } };

    /// <param name="level">The player's.</param>
    /// <param name="done">Experience gained in it.</param>
    /// <param name="whole">Experience from it to the next one; 0 when it is the last.</param>
    /// <param name="rewards">What that one gives.</param>
    public void Show(int level, int done, int whole, IEnumerable<Reward> rewards)
    {
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        number.Active = gifts.Active = whole > 0;
        if (whole == 0)
        {
            progress.SetupCompleteView("");
            next.Text = "It goes no higher. Enjoy the view.";
            return;
        }

        next.Text = string.Create(CultureInfo.InvariantCulture, $"For level {level + 1}");
        progress.SetUp(done, whole);
        gifts.Show(rewards);
    }
}
