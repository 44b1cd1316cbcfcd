namespace Nimbara.Bench;

/// <summary>
/// A screen as busy as the busiest of the game: a board of hexagons with items, bars, texts and a scrolling list with a
/// mask, where many things move in every frame.
/// </summary>
internal sealed class BusyScreen
{
    private readonly List<Element> moving = [];
    private readonly ScrollView scroll;
    private int frame;

    public BusyScreen(int elements, int movers)
    {
        var art = Sprite.Read("lamp", System.Text.Encoding.UTF8.GetBytes(Lamp));
        var list = new Element("List") { At = Side.Left, Size = new(0, 280), Components = { new Row { Padding = 16, Spacing = 16, FitWidth = true } } };
        scroll = new ScrollView { Content = list, Horizontal = true, Vertical = false };
        for (var i = 0; i < 8; i++)
            list.Children.Add(Card(art, i));
        var ground = new Element("Ground") { Margin = 0, Components = { new Shape { Fill = Fill.TopDown(Color.Hex("58B3C1"), Color.Hex("F7C79B")) } } };
        var window = new Element("Window") { At = Side.Top, Offset = new(0, -170), Size = new(1048, 280), Components = { new Mask(), scroll }, Children = { list } };
        // Makes the hexagons smaller if there are many, so that all of them fit.
        var scale = MathF.Min(1, MathF.Sqrt(63 * 3f / Math.Max(1, elements - 43)));
        var columns = (int)MathF.Ceiling(7 / scale);
        var board = new Element("Board")
        {
            At = Side.Top, Offset = new(0, -462), LocalScale = new(scale),
            Components = { new HexGrid { Columns = columns, FitWidth = true, FitHeight = true } },
        };
        Root = new Element("Busy") { Components = { new Canvas() }, Children = { ground, board, window } };
        for (var count = 8 * 5 + 3; count < elements; count += 3)
        {
            var item = new Element { Size = new(112, 112), Components = { new Picture { Sprite = art } } };
            board.Children.Add(new Element
            {
                Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 13, Fill = Color.Hex("B9D3D6") } },
                Children =
                {
                    new Element { Margin = new(3, 0, 3, 8), Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 13, Fill = Fill.TopDown(Color.White, Color.Hex("E3F0EE")) } } },
                    item,
                },
            });
            if (moving.Count < movers)
                moving.Add(item);
        }
    }

    public Element Root { get; }

    /// <summary>Moves things, as tweens and fingers would.</summary>
    public void Step()
    {
        frame++;
        for (var i = 0; i < moving.Count; i++)
            moving[i].Offset = new Vector2(MathF.Sin((frame + i) * 0.05f), MathF.Cos((frame + i) * 0.07f)) * 10;
        if (moving.Count > 0)
            scroll.SetQuietly(new Vector2(0.5f + 0.5f * MathF.Sin(frame * 0.01f), 0));
    }

    private static Element Card(Sprite art, int number) => new()
    {
        Size = new(252, 248),
        Components = { new Shape { Corner = 32, Fill = Color.Hex("F6FBFA"), Shadow = new Shadow(new(0, -14), 16, Color.Hex("08202D").At(0.28f)) } },
        Children =
        {
            new Element { At = Side.TopLeft, Offset = new(14, -14), Size = new(108, 108), Components = { new Shape { Corner = 22, Fill = Color.Hex("DFEDED") }, new Picture { Sprite = art } } },
            new Element { At = Side.TopRight, Offset = new(-14, -14), Size = new(108, 108), Components = { new Shape { Corner = 22, Fill = Color.Hex("DFEDED") }, new Picture { Sprite = art } } },
            new Element { At = Side.Bottom, Offset = new(0, 14), Size = new(224, 72), Components = { new Shape { Corner = 24, Fill = Color.Hex("FFC933") } },
                Children = { new Element { Margin = 0, Components = { new Label($"Claim {number}") { Align = Side.Center, Color = Color.Hex("12303F") } } } } },
        },
    };

    private const string Lamp = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><g stroke="#12303F" stroke-width="7" stroke-linejoin="round">
        <path d="M60 100Q60 70 90 64h76q30 6 30 36v96q0 26-26 26H86q-26 0-26-26z" fill="#DFF4F2"/><path d="M84 34h88v30H84z" fill="#FFC933"/>
        <path d="M128 104q32 40 0 76q-32-36 0-76z" fill="#FF9B2E"/><path d="M128 134q14 22 0 40q-14-18 0-40z" fill="#FFE389"/></g>
        <path d="M78 108v70" stroke="#fff" stroke-width="9" stroke-linecap="round"/></svg>
        """;
}
