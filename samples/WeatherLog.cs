namespace Nimbara.Samples;

/// <summary>A small but whole scene: a card that counts clouds.</summary>
public static class WeatherLog
{
    public static void Open()
    {
        Scenes.Define(new SceneDefinition("WeatherLog", Build));
        Scenes.LoadAlone(0);
    }

    private static IEnumerable<SceneObject> Build()
    {
        var count = new Label("No clouds yet") { Style = new TextStyle(Weight.Bold, 84, 92), Align = Side.Center };
        var log = new CloudLog(count);

        yield return new Element("WeatherLog")
        {
            Components = { new Canvas() },
            Children =
            {
                new Element("Sky") { Margin = 0, Components = { new Shape { Fill = Fill.TopDown(Color.Hex("3FA0BE"), Color.Hex("E4F5EE")) } } },
                new Element("Card")
                {
                    Size = new(920, 640),
                    Components = { log, new Shape { Corner = 48, Fill = Color.Hex("F6FBFA") } },
                    Children =
                    {
                        new Element("Count") { At = Side.Top, Size = new(840, 120), Offset = new(0, -120), Components = { count } },
                        YellowButton("Note a cloud", log.Note),
                    },
                },
            },
        };
    }

    private static Element YellowButton(string text, Action clicked) => new("Button")
    {
        At = Side.Bottom, Size = new(720, 150), Offset = new(0, 100),
        Components =
        {
            new Shape { Corner = 75, Fill = Color.Hex("FFC933"), TakesTouches = true },
            new Button { Clicked = { clicked } },
        },
        Children =
        {
            new Element { Margin = 20, Components = { new Label(text) { Style = new TextStyle(Weight.SemiBold, 52), Align = Side.Center } } },
        },
    };
}
