namespace Nimbara.Creatures;

/// <summary>Room over the map for the card of the selected creature.</summary>
public sealed class CreatureInfoPanel : Element
{
    public CreatureInfoPanel() : base("Creature info")
    {
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Hud - 2 });
        var root = new Element("Selected") { Margin = 0, Active = false };
        var view = new CreatureInfoView { RootUI = root, DisplayPanel = new CreatureCard(), OffScreenUIElement = new EdgePointer { Active = false } };
        root.Children.Add([view.OffScreenUIElement, view.DisplayPanel]);
        Components.Add(view);
        Children.Add(root);
    }
}
