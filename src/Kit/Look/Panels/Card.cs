namespace Nimbara.UI.Look;

/// <summary>A piece of paper on a panel, for one thing among others.</summary>
public class Card : Element
{
    private readonly Shape ring = new() { Corner = 30, Fill = null, Border = hairline };

    private static readonly Border hairline = new(3, Palette.Hairline);

    public Card(string name = "") : base(name)
    {
        Components.Add(new Shape { Corner = 30, Fill = Color.White, TakesTouches = true });
        Components.Add(ring);
    }

    /// <summary>Framed in yellow, because there is something to collect.</summary>
    public bool IsReady { set => ring.Border = value ? new(7, Palette.Yellow) : hairline; }
}
