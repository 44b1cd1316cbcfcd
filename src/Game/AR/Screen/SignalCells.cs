namespace Nimbara.AR;

/// <summary>The quality of the phone's tracking, as rising bars.</summary>
public sealed class SignalCells : Element
{
    public const int Count = 5;

    private readonly Shape[] cells = new Shape[Count];

    public SignalCells() : base("Signal")
    {
        Size = new Vector2(168, 88);
        Components.Add(new Shape { Corner = 44, Fill = Palette.Ink.At(0.86f) });
        Components.Add(new Row { Padding = new(30, 24), Spacing = 8, Align = Side.Bottom });
        for (var i = 0; i < Count; i++)
        {
            cells[i] = new Shape { Corner = 5 };
            Children.Add(new Element("Cell") { Size = new(15, 16 + 6 * i), Components = { cells[i] } });
        }

        Show();
    }

    public int Full { get; set { field = value; Show(); } }

    public bool IsPoor { get; set { field = value; Show(); } }

    private void Show()
    {
        for (var i = 0; i < Count; i++)
            cells[i].Fill = i >= Full ? Color.White.At(0.26f) : IsPoor ? Color.Hex("FF9484") : Color.White;
    }
}
