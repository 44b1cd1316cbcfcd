using Drennic.Events;
using Nimbara;
using Nimbara.UI.Look;

namespace Drennic.Merge;

/// <summary>The merge board with all that stands round it. A longer window gives its room to the board.</summary>
public sealed class MergeScreen : Element
{
    /// <summary>Below it stand the tasks, above it the item that is selected.</summary>
    private static readonly Edges boardMargin = new(45, 426, 45, 366);

    public MergeScreen() : base("Merge")
    {
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(new GameModeView(GameMode.MERGE));
        Children.Add([new Element("Sky") { Margin = 0, Components = { new BoardSky() } }, Board, Buttons()]);
    }

    /// <summary>Where the board comes.</summary>
    public Element Board { get; } = new("Place of the board") { Margin = boardMargin };

    private static Element Buttons() => new("Buttons")
    {
        Along = Side.Bottom, Size = new(0, 200), Offset = new(0, 28),
        Children =
        {
            new RoundButton("icons/map", "Map", ButtonTone.Yellow) { At = Side.Right, Offset = new(-48, 0), Radius = 74, Clicked = { new GameModeEventTrigger(GameMode.MAP).TriggerEvent } },
        },
    };
}
