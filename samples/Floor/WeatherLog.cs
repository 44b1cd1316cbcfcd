namespace Nimbara.Samples;

/// <summary>A small but complete scene: clouds drift by, and the player taps them to log them.</summary>
public static class WeatherLog
{
    private static readonly Color ink = Color.Hex("12303F");
    private static readonly Color foam = Color.Hex("F6FBFA");
    private static readonly Color mist = Color.Hex("DFEDED");
    private static readonly Color faded = Color.Hex("46626F");

    public static void Open()
    {
        Scenes.Define(new SceneDefinition("WeatherLog", Build));
        Scenes.LoadAlone(0);
    }

    private static IEnumerable<SceneObject> Build()
    {
        var count = new Label { Style = new TextStyle(Weight.Bold, 84, 92, Tabular: true), Color = ink };
        var lines = new Element("Lines") { Along = Side.Top, Components = { new Column { FitHeight = true, Stretch = true } } };
        var name = new Label { Color = ink };
        var watch = new TextField { Label = name, Placeholder = new Label("Who keeps watch?") { Color = faded }, Limit = 20 };
        var log = new CloudLog(count, lines, watch);

        yield return new Element("WeatherLog")
        {
            Components = { new Canvas(), log },
            Children =
            {
                new Element("Sky")
                {
                    Margin = 0,
                    Components = { new Shape { Fill = Fill.TopDown(Color.Hex("3FA0BE"), Color.Hex("E4F5EE")), RunsOn = true } },
                    Children = { Cloud(1980, 0.9f, 30, log), Cloud(1700, 1.3f, 55, log), Cloud(1420, 0.7f, 40, log) },
                },
                new Element("Card")
                {
                    At = Side.Bottom, Size = new(1000, 1080), Offset = new(0, 40),
                    Components = { new Shape { Corner = 48, Fill = foam, TakesTouches = true }, new Column { Padding = 60, Spacing = 40, Stretch = true } },
                    Children =
                    {
                        new Element("Count") { Size = new(0, 92), Components = { count } },
                        new Element("Watch")
                        {
                            Size = new(0, 110), Components = { new Shape { Corner = 24, Fill = mist, TakesTouches = true }, watch },
                            Children =
                            {
                                new Element { Margin = new(32, 0), Components = { name } },
                                new Element { Margin = new(32, 0), Components = { watch.Placeholder } },
                            },
                        },
                        new Element("Log")
                        {
                            Grow = 1, Components = { new Shape { Fill = Color.Clear, TakesTouches = true }, new Mask(), new ScrollView { Content = lines } },
                            Children = { lines },
                        },
                        Button("Begin a new page", log.Clear),
                    },
                },
            },
        };
    }

    private static Element Cloud(float height, float scale, float speed, CloudLog log)
    {
        var cloud = new Element("Cloud") { At = Side.BottomLeft, Pivot = Side.Center, Size = new(300, 150), Offset = new(speed * 12, height), LocalScale = new(scale) };
        cloud.Add(new Drift { Speed = speed });
        cloud.Add(new Button { Clicked = { () => log.Note(cloud) } });
        cloud.Children.Add([Puff(new(-80, -20), 130), Puff(new(0, 15), 180), Puff(new(85, -15), 140)]);
        return cloud;
    }

    private static Element Puff(Vector2 offset, float size) => new("Puff")
    {
        Offset = offset, Size = new(size), Components = { new Shape { Form = ShapeForm.Ellipse, Fill = foam, TakesTouches = true } },
    };

    private static Element Button(string text, Action clicked) => new("Button")
    {
        Size = new(0, 140),
        Components = { new Shape { Corner = 70, Fill = Color.Hex("FFC933"), TakesTouches = true }, new Button { Clicked = { clicked } } },
        Children = { new Element { Margin = 0, Components = { new Label(text) { Style = new(Weight.SemiBold, 46), Color = ink, Align = Side.Center } } } },
    };

    internal static Element Line(string text) => new("Line")
    {
        Size = new(0, 64), Components = { new Label(text) { Color = faded, Literal = true } },
    };
}
