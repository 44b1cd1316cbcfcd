namespace Nimbara.CreatureResearch;

/// <summary>A pulsing ring around the giant, below all buttons.</summary>
public sealed class CreatureHighlightLayer : Element
{
    public CreatureHighlightLayer() : base("Creature highlight")
    {
        var line = new Shape { Form = ShapeForm.Hexagon, Corner = 30, Fill = null, Border = new(9, Palette.Yellow) };
        // Lower than the middle, because giants carry a good deal on their backs.
        var ring = new Element("Ring") { At = Side.BottomLeft, Pivot = new(0.5f, 0.37f), Size = new(430), Components = { line } };
        ring.Components.Add(new UIPulseEffect(ring) { FinalScale = 1.12f, PulseDurationInSeconds = 0.7f });
        Components.Add(new Canvas { Order = Layers.Hud - 2 });
        Components.Add(new CreatureHighlight { MainPanel = ring });
        Children.Add(ring);
    }
}
