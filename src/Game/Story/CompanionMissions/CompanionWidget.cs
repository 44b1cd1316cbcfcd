namespace Nimbara.Story;

/// <summary>The widget for companion missions: the player drops the requested items on it.</summary>
public sealed class CompanionWidget : Element
{
    private static readonly Vector2 size = new(470, 128);

    public CompanionWidget() : base("Companion mission")
    {
        Size = size;
        Active = false;
        Tags.Add("CreaturePanel");
        var item = new Picture();
        var reward = new Picture();
        var amount = new Label { Style = TextStyles.Label with { Weight = Weight.Bold }, Color = Palette.Text, Align = Side.Center };
        var count = new Label { Style = TextStyles.Item, Color = GameParameters.Current.CompanionMissionColor };
        var bar = new ProgressBar { Fill = Palette.Violet, Light = Palette.VioletLight, Track = Color.Hex("D9CCF7") };
        var press = new Button();
        var call = new Element("Call")
        {
            Margin = 0, Active = false, Components = { new Shape { Corner = 64, Fill = null, Border = new(8, Palette.Yellow) } },
        };
        View = new CompanionMissionView
        {
            RequiredItemImage = item, RewardImage = reward, RewardText = amount, ClickDetector = press, Call = call,
            ProgressionBar = new ProgressionBarView
            {
                FillBar = bar, ProgressionText = count, IsAnimated = true, Wording = static (has, needs) => has < needs ? FormattableString.Invariant($"{has}/{needs}") : "Done",
            },
        };
        var half = size / 2;
        Components.Add(new Shape { Corner = 64, Fill = Color.Hex("F3EDFF"), Shadow = new(new(0, -14), 16, Palette.Shade.At(0.28f)), TakesTouches = true });
        Components.Add(new PolygonCollider { Points = [-half, new(half.X, -half.Y), half, new(-half.X, half.Y)], Rests = true });
        Components.Add(press);
        Components.Add(View);
        Children.Add(
        [
            call,
            new Element("Well")
            {
                At = Side.Left, Pivot = Side.Center, Size = new(108), Offset = new(66, 0), Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Color.Hex("D5C6FF") } },
                Children = { new Element { Margin = 12, Components = { item } } },
            },
            new Element("Bar") { At = Side.Left, Size = new(148, 24), Offset = new(144, -24), Components = { bar } },
            new Element("Count") { At = Side.Left, Size = new(150, 50), Offset = new(144, 22), Components = { count } },
            new Element("Reward") { At = Side.Right, Pivot = Side.Center, Size = new(78), Offset = new(-82, 16), Components = { reward } },
            new Element("Amount") { At = Side.Right, Pivot = Side.Center, Size = new(110, 40), Offset = new(-82, -38), Components = { amount } },
        ]);
    }

    public CompanionMissionView View { get; }
}
