namespace Nimbara.Samples;

/// <summary>All controls of the game on one page.</summary>
public static class StyleSheet
{
    public static void Open()
    {
        Scenes.Define(new SceneDefinition("StyleSheet", Build));
        Scenes.LoadAlone(0);
    }

    private static IEnumerable<SceneObject> Build()
    {
        var reading = new ProgressBar { Value = 0.4f };
        var volume = new SliderRow("Fog horn") { Slider = { Value = 0.4f } };
        volume.Slider.Changed += value => reading.Value = value;
        var sheet = new Sheet("icons/journal", "Style sheet")
        {
            Offset = new(0, 60),
            Body =
            {
                Children =
                {
                    Line(new PushButton("One a view") { Size = new(304, 104) }, new PushButton("Second", ButtonTone.Teal) { Size = new(304, 104), Icon = "icons/play" },
                        new PushButton("Other", ButtonTone.White) { Size = new(304, 104) }),
                    Line(new PushButton("Destroys", ButtonTone.Red) { Size = new(304, 104) }, new PushButton("Restock", ButtonTone.White) { Size = new(304, 104), Price = new(CurrencyType.PREMIUM, 10) },
                        new PushButton("Off") { Size = new(304, 104), Interactable = false }),
                    new Section("Sorted by use", new ToggleRow("Lamp", "Seen from eleven miles."), volume, new MenuRow("Leads somewhere")),
                    new Element("Reading") { Size = new(0, 24), Components = { reading } },
                    new TextBox("For the log"),
                    Line(Item("items/wellies_2", 120, isReady: true), Item("items/beacon_4", 240, isReady: false),
                        new RoundButton("items/beacon_3", "Storage") { Radius = 64, Children = { new Badge(3) } },
                        new RoundButton("icons/map", "Map", ButtonTone.Yellow) { Radius = 74 }),
                },
            },
        };

        yield return new Element("StyleSheet")
        {
            Components = { new Canvas() },
            Children =
            {
                new Element("Sky") { Margin = 0, Components = { new Shape { Fill = Fill.TopDown(Color.Hex("58B3C1"), Color.Hex("F7C79B")) } } },
                new Isobars(0.34f),
                new CurrencyCell(CurrencyType.ENERGY) { At = Side.TopLeft, Offset = new(32, -60), Amount = { Text = "82" }, Timer = { Text = "1:24" } },
                new CurrencyCell(CurrencyType.COMMON) { At = Side.TopLeft, Offset = new(312, -60), Amount = { Text = "1,460" } },
                sheet,
                new TabBar { At = Side.Bottom, Offset = new(0, 56), Tabs = { new Tab("icons/map", "Map") { IsChosen = true }, new Tab("icons/merge", "Merge"), new Tab("icons/journal", "Journal") } },
            },
        };
    }

    private static Element Line(params ReadOnlySpan<Element> parts)
    {
        var line = new Element("Line") { Components = { new Row { Spacing = 20, FitHeight = true, Align = Side.Left } } };
        foreach (var part in parts)
            line.Children.Add(part);
        return line;
    }

    private static Card Item(string picture, float price, bool isReady) => new(picture)
    {
        Size = new(280, 320), IsReady = isReady,
        Children =
        {
            new PictureWell(picture) { At = Side.Top, Size = new(252, 192), Offset = new(0, -14) },
            new PushButton("", ButtonTone.White) { At = Side.Bottom, Size = new(252, 90), Offset = new(0, 14), Price = new(CurrencyType.COMMON, price) },
        },
    };
}
