namespace Trelvane.Maps;

/// <summary>The evening sky over the town, until there is a map below it.</summary>
public static class MapStandIn
{
    public static Element Build(GameModeView view) => new("Map")
    {
        Components = { view, new Canvas { Order = Layers.World } },
        Children =
        {
            new Element("Sky") { Margin = 0, Components = { new Shape { Fill = Dusk } } },
            new Element("Weather") { Margin = 0, Components = { new Picture("backgrounds/isobars") { Fit = PictureFit.Cover, Color = Color.White.At(0.3f) } } },
            new Element("Bubbleback")
            {
                Size = new(820, 820), Offset = new(40, 260),
                Components = { new Picture("creatures/bubbleback"), new Drift(height: 24, seconds: 7), new RandomSmoothZRotation { MaxRotationAngle = 2, Speed = 0.6f } },
            },
            new Element("Town")
            {
                AnchorMin = Side.BottomLeft, AnchorMax = Side.BottomRight, Pivot = Side.Bottom, Size = new(0, 220),
                Components = { new Picture("backgrounds/town_night") },
            },
            new RoundButton("icons/merge", "Merge", ButtonTone.Yellow)
            {
                At = Side.BottomRight, Offset = new(-48, 54), Radius = 74, Clicked = { new GameModeEventTrigger(GameMode.MERGE).TriggerEvent },
            },
        },
    };

    private static Fill Dusk { get; } = new Fill.Linear(90,
        (0, Color.Hex("2F7C93")), (0.35f, Color.Hex("7DB9B4")), (0.62f, Color.Hex("FFD2A6")), (0.63f, Color.Hex("FFD2A6")), (1, Color.Hex("2C8A9E")));
}
