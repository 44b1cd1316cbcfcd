namespace Nimbara.Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element root = new("root") { Components = { new Canvas() } };

    public LayoutTests() => Scenes.Spawn(root);

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheOrderOfAnInitialiserDoesNotMatter()
    {
        var parent = root.AddChild(new Element { At = Side.BottomLeft, Size = new(400, 200) });
        Element[] same =
        [
            new() { Margin = new(10, 20, 30, 40), Pivot = Side.TopRight, At = Side.Left, Offset = new(5, 0) },
            new() { Offset = new(5, 0), At = Side.Left, Pivot = Side.TopRight, Margin = new(10, 20, 30, 40) },
            new() { Pivot = Side.TopRight, Offset = new(5, 0), Margin = new(10, 20, 30, 40) },
        ];
        parent.Children.Add(same);
        foreach (var element in same)
        {
            Assert.Equal(new Rect(15, 40, 360, 140), Place(element));
            Assert.Equal(new Vector2(375, 180), new Vector2(element.Position.X, element.Position.Y));
        }
    }

    [Fact]
    public void AnElementLiesAlongASide()
    {
        var parent = root.AddChild(new Element { At = Side.BottomLeft, Size = new(400, 200) });
        Assert.Equal(new Rect(0, 170, 400, 30), Place(parent.AddChild(new Element { Along = Side.Top, Size = new(0, 30) })));
        Assert.Equal(new Rect(345, 5, 50, 190), Place(parent.AddChild(new Element { Along = Side.Right, Size = new(50, -10), Offset = new(-5, 0) })));
    }

    [Fact]
    public void SizesBelowFollowTheParent()
    {
        var panel = root.AddChild(new Element { At = Side.BottomLeft, Size = new(200, 100), Children = { new Element { Margin = 10, Children = { new Element { At = Side.TopRight, Size = new(20, 20) } } } } });
        var corner = (Element)panel.Children[0].Children[0];
        Assert.Equal(new Rect(170, 70, 20, 20), Place(corner));
        panel.Size = new(300, 300);
        Assert.Equal(new Rect(270, 270, 20, 20), Place(corner));
        panel.Offset = new(1, 2);
        Assert.Equal(new Rect(271, 272, 20, 20), Place(corner));
    }

    [Fact]
    public void ARowSharesItsRoomAndSkipsWhoTakesNoPart()
    {
        Element a = Box(100, 50), b = Box(50, 80), ignoring = Box(70, 70), off = Box(70, 70), dead = Box(70, 70);
        (b.Grow, ignoring.IgnoresLayout, off.Active) = (1, true, false);
        var row = root.AddChild(new Element
        {
            At = Side.BottomLeft, Size = new(400, 100),
            Components = { new Row { Padding = new(10, 0, 20, 0), Spacing = 5, Align = Side.Left } },
            Children = { a, ignoring, off, dead, b },
        });
        dead.Destroy();
        row.LayoutNow();
        Assert.Equal(new Rect(10, 25, 100, 50), Place(a));
        Assert.Equal(new Rect(115, 10, 265, 80), Place(b));
        Assert.Equal(new Rect(165, 15, 70, 70), Place(ignoring));

        off.Active = true;
        player.Frame();
        Assert.Equal(new Rect(115, 15, 70, 70), Place(off));
        Assert.Equal(new Rect(190, 10, 190, 80), Place(b));
    }

    [Fact]
    public void FittingGoesFromTheInnermostOutwards()
    {
        var inner = new Element { Components = { new Row { FitWidth = true, FitHeight = true, Padding = 10 } }, Children = { Box(30, 40), Box(30, 20) } };
        var column = new Column { FitHeight = true, Stretch = true, Spacing = 6 };
        var outer = root.AddChild(new Element { At = Side.TopLeft, Size = new(200, 999), Components = { column }, Children = { Box(10, 10), inner } });
        player.Frame();
        Assert.Equal(76, outer.Height);
        Assert.Equal(new Rect(0, 2340 - 76, 200, 60), Place(inner));

        inner.Children.Add(Box(30, 90));
        column.Padding = new(0, 4);
        player.Frame();
        Assert.Equal(134, outer.Height);

        inner.Children[2].Destroy();
        player.Frame();
        Assert.Equal(84, outer.Height);
        inner.MinSize = new(0, 100);
        player.Frame();
        Assert.Equal(124, outer.Height);
    }

    [Fact]
    public void ANewcomerTakesItsPlaceInTheRowAndKeepsWhatItIsShiftedByLater()
    {
        var row = root.AddChild(new Element { At = Side.BottomLeft, Size = new(300, 50), Components = { new Row() }, Children = { Box(100, 50) } });
        var card = root.AddChild(Box(100, 50));
        card.Offset = new(321, 123);
        card.SetParent(row);
        player.Frame();
        Assert.Equal(new Rect(100, 0, 100, 50), Place(card));

        card.Offset = new(0, 7);
        row.Size = new(300, 80);
        player.Frame();
        Assert.Equal(new Rect(100, 37, 100, 50), Place(card));
    }

    [Fact]
    public void ANewParentLeavesAnElementWhereItWas()
    {
        var card = Box(100, 50);
        root.Children.Add([
            new Element { At = Side.BottomLeft, Size = new(300, 300), Children = { card } },
            new Element { At = Side.BottomLeft, Size = new(200, 200), Offset = new(400, 70), LocalScale = new(2), Pivot = Side.TopRight },
        ]);
        var before = card.Position;
        card.SetParent(root.Children[1]);
        player.Frame();
        Assert.Equal(before, card.Position);

        card.SetParent(root.Children[0], keepPlace: false);
        Assert.NotEqual(before, card.Position);
    }

    [Fact]
    public void AGridBreaksWhereTheWidthEnds()
    {
        var grid = root.AddChild(new Element { At = Side.BottomLeft, Size = new(230, 0), Components = { new Grid { Cell = new(70, 40), Spacing = new(10, 10), FitHeight = true } } });
        for (var i = 0; i < 5; i++)
            grid.Children.Add(new Element());
        player.Frame();
        Assert.Equal(90, grid.Height);
        Assert.Equal(new Rect(160, 50, 70, 40), Place((Element)grid.Children[2]));
        Assert.Equal(new Rect(0, 0, 70, 40), Place((Element)grid.Children[3]));
    }

    [Fact]
    public void HexagonsInterlock()
    {
        var board = root.AddChild(new Element { At = Side.BottomLeft, Components = { new HexGrid { FitWidth = true, FitHeight = true } } });
        for (var i = 0; i < 63; i++)
            board.Children.Add(new Element());
        player.Frame();
        Assert.Equal(990, board.Width);
        Assert.Equal(1481, board.Height, 0.5f);
        var centers = board.Children.Select(child => Place((Element)child).Center).ToList();
        // The neighbours below on both sides are as far away as the one straight below.
        Assert.Equal(155.88f, Vector2.Distance(centers[1], centers[8]), 0.01f);
        Assert.Equal(155.88f, Vector2.Distance(centers[1], centers[7]), 0.01f);
        Assert.Equal(155.88f, Vector2.Distance(centers[1], centers[9]), 0.01f);
        Assert.True(centers[1].Y < centers[0].Y);
    }

    private static Element Box(float width, float height) => new() { Size = new(width, height) };

    private static Rect Place(Element element)
    {
        var (rect, at) = (element.Rect, element.Position);
        return new Rect(MathF.Round(rect.Left + at.X, 3), MathF.Round(rect.Bottom + at.Y, 3), rect.Width, rect.Height);
    }
}
