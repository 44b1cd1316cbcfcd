using SkiaSharp;

namespace Nimbara.Engine.Tests;

public sealed class CanvasTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element root = new("root") { Components = { new Canvas() } };

    public CanvasTests() => Scenes.Spawn(root);

    public void Dispose() => player.Dispose();

    [Fact]
    public void ShapesLieWhereTheirElementsAre()
    {
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(200, 100), Offset = new(100, -50), Components = { new Shape { Fill = Color.Hex("FF0000") } } });
        root.Children.Add(new Element { At = Side.Bottom, Size = new(200, 200), Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Color.Hex("0000FF") } } });
        // As high as a long text.
        root.Children.Add(new Element { At = Side.TopRight, Size = new(50, 200_000), Components = { new Shape { Fill = Color.Hex("00FF00") } } });

        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Lime, picture.GetPixel(1070, 5));
        Assert.Equal(SKColors.Red, picture.GetPixel(101, 51));
        Assert.Equal(SKColors.Red, picture.GetPixel(299, 149));
        Assert.Equal(SKColors.Empty, picture.GetPixel(301, 100));
        Assert.Equal(SKColors.Empty, picture.GetPixel(200, 151));
        Assert.Equal(SKColors.Blue, picture.GetPixel(540, 2240));
        Assert.Equal(SKColors.Empty, picture.GetPixel(445, 2145));
    }

    [Fact]
    public void AFadingGroupFadesAsOneAndMultipliesUpwards()
    {
        var inner = new Group { Opacity = 0.5f };
        var outer = new Group { Opacity = 0.5f };
        root.Children.Add(new Element
        {
            At = Side.TopLeft, Size = new(300, 100),
            Components = { outer },
            Children =
            {
                new Element { Margin = 0, Components = { inner, new Shape { Fill = Color.White } }, Children = { Surface("FF0000", Side.Left, 100) } },
            },
        });
        using (var picture = Draw(1080, 2340))
        {
            Assert.Equal(64, picture.GetPixel(50, 50).Alpha, 1.0);
            // The white surface does not shine through the red one.
            Assert.Equal(new SKColor(255, 0, 0, 64), picture.GetPixel(50, 50));
            Assert.Equal(new SKColor(255, 255, 255, 64), picture.GetPixel(250, 50));
        }

        inner.Enabled = false;
        using (var picture = Draw(1080, 2340))
            Assert.Equal(128, picture.GetPixel(250, 50).Alpha);
    }

    [Fact]
    public void AMaskCutsWhatIsDrawnAndTouchedBelowIt()
    {
        var below = Surface("FF0000", Side.Center, 400);
        below.Get<Shape>()!.TakesTouches = true;
        root.Children.Add(new Element
        {
            At = Side.BottomLeft, Size = new(200, 200),
            Components = { new Mask { ShowsGraphic = false }, new Shape { Form = ShapeForm.Ellipse } },
            Children = { below },
        });
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Red, picture.GetPixel(100, 2240));
        Assert.Equal(SKColors.Empty, picture.GetPixel(5, 2335));
        Assert.Equal(SKColors.Empty, picture.GetPixel(250, 2240));

        Assert.Equal([below], Canvas.HitAll(new Vector2(100, 100) * Canvas.Scale));
        Assert.Empty(Canvas.HitAll(new Vector2(5, 5) * Canvas.Scale));
        Assert.Empty(Canvas.HitAll(new Vector2(250, 100) * Canvas.Scale));
    }

    [Fact]
    public void APictureMasksByItsOpacity()
    {
        root.Children.Add(new Element
        {
            At = Side.TopLeft, Size = new(100, 100),
            Components = { new Mask(), new Picture { Sprite = Svg("<path d='M0 0h50v100h-50z' fill='#fff'/>") } },
            Children = { Surface("0000FF", Side.Center, 300) },
        });
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Blue, picture.GetPixel(25, 50));
        Assert.Equal(SKColors.Empty, picture.GetPixel(75, 50));
        Assert.Equal(SKColors.Empty, picture.GetPixel(25, 110));
    }

    [Fact]
    public void AHoleOpensADarkeningForEyesAndFingers()
    {
        var button = Surface("00FF00", Side.BottomLeft, 200);
        var dark = new Element { Margin = 0, Components = { new Shape { Fill = Color.Black, TakesTouches = true } } };
        button.Get<Shape>()!.TakesTouches = true;
        root.Children.Add([button, dark]);
        dark.Children.Add(new Element { At = Side.BottomLeft, Size = new(100, 100), Components = { new Hole { From = dark.Get<Shape>() } } });

        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Lime, picture.GetPixel(50, 2290));
        Assert.Equal(SKColors.Black, picture.GetPixel(150, 2290));
        Assert.Equal([button], Canvas.HitAll(new Vector2(50, 50) * Canvas.Scale));
        Assert.Equal([dark, button], Canvas.HitAll(new Vector2(150, 50) * Canvas.Scale));
    }

    /// <summary>Hidden graphics need not be drawn.</summary>
    [Theory]
    [InlineData(540)]
    [InlineData(1600)]
    public void AStillOverEverythingHidesTheWorld(int width)
    {
        var backdrop = new Backdrop { Fade = 0.5f, RunsOn = true };
        root.Children.Add(new Element { Margin = 0, Components = { backdrop } });
        using var sheet = new CanvasSheet();
        Assert.False(IsHidden(sheet, width));
        backdrop.Fade = 1;
        Assert.True(IsHidden(sheet, width));
        backdrop.Capture();
        Assert.False(IsHidden(sheet, width));
        backdrop.Element.Margin = 1;
        Assert.False(IsHidden(sheet, width) || IsHidden(sheet, width));
    }

    [Fact]
    public void AnOpaqueSurfaceOverEverythingHidesTheWorld()
    {
        var surface = new Shape { Fill = Fill.TopDown(Color.Black, Color.White) };
        root.Children.Add(new Element { Margin = 0, Components = { surface } });
        using var sheet = new CanvasSheet();
        Assert.True(IsHidden(sheet));
        surface.Color = Color.White.At(0.9f);
        Assert.False(IsHidden(sheet));
        (surface.Color, surface.Corner) = (Color.White, 1);
        Assert.False(IsHidden(sheet));
        (surface.Corner, surface.Fill) = (0, Fill.TopDown(Color.Black, Color.Clear));
        Assert.False(IsHidden(sheet));
        surface.Fill = Color.Black;
        Assert.True(IsHidden(sheet));
    }

    private static bool IsHidden(CanvasSheet sheet, int width = 540)
    {
        sheet.Read(Runtime.Current.Canvases, width, 1170);
        var isHidden = sheet.HidesWorld;
        sheet.Draw(Runtime.Current.Canvases);
        return isHidden;
    }

    [Fact]
    public void AHoleTakesTheShapeOfASprite()
    {
        var dark = root.AddChild(new Element { Margin = 0, Components = { new Shape { Fill = Color.Black, TakesTouches = true } } });
        var form = Svg("<path d='M0 0H100L0 100Z'/>");
        dark.Children.Add(new Element { At = Side.BottomLeft, Size = new(200, 100), Components = { new Hole { From = dark.Get<Shape>(), Sprite = form } } });

        using var picture = Draw(1080, 2340);
        // Its upper left half is open.
        Assert.Equal((SKColors.Empty, SKColors.Black), (picture.GetPixel(40, 2260), picture.GetPixel(160, 2320)));
        Assert.Empty(Canvas.HitAll(new Vector2(40, 80) * Canvas.Scale));
        Assert.Equal([dark], Canvas.HitAll(new Vector2(160, 20) * Canvas.Scale));
    }

    [Fact]
    public void ABackdropKeepsWhatLayBelowIt()
    {
        var shape = new Shape { Fill = Color.Hex("FF0000") };
        var backdrop = new Backdrop();
        root.Children.Add(new Element { Margin = 0, Components = { shape } });
        root.Children.Add(new Element { Margin = 0, Components = { backdrop } });
        root.Children.Add(Surface("FFFFFF", Side.Center, 100));
        using (var first = Draw(540, 1170))
            Assert.Equal((SKColors.Red, SKColors.White), (first.GetPixel(10, 10), first.GetPixel(270, 585)));

        shape.Fill = Color.Hex("0000FF");
        using (var still = Draw(540, 1170))
            Assert.Equal(SKColors.Red, still.GetPixel(10, 10));

        (backdrop.Fade, shape.Fill) = (0, Color.Hex("00FF00"));
        backdrop.Capture();
        using (var faded = Draw(540, 1170))
            Assert.Equal(SKColors.Lime, faded.GetPixel(10, 10));
        (backdrop.Fade, shape.Fill) = (1, Color.Hex("0000FF"));
        using (var again = Draw(540, 1170))
            Assert.Equal((SKColors.Lime, SKColors.White), (again.GetPixel(10, 10), again.GetPixel(270, 585)));
    }

    [Theory]
    [InlineData(FillDirection.LeftToRight, 20, 50, 80, 50)]
    [InlineData(FillDirection.RightToLeft, 80, 50, 20, 50)]
    [InlineData(FillDirection.BottomToTop, 50, 80, 50, 20)]
    [InlineData(FillDirection.TopToBottom, 50, 20, 50, 80)]
    [InlineData(FillDirection.Radial, 80, 50, 20, 50)]
    public void APictureFillsFromItsSide(FillDirection direction, int fullX, int fullY, int emptyX, int emptyY)
    {
        var bar = new Picture { Sprite = Svg("<path d='M0 0h100v100h-100z' fill='#f00'/>"), Direction = direction, Amount = 0.5f };
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(100, 100), Components = { bar } });
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Red, picture.GetPixel(fullX, fullY));
        Assert.Equal(SKColors.Empty, picture.GetPixel(emptyX, emptyY));
    }

    [Theory]
    [InlineData(200, 100, 0.5f, 1, 0, 0)]
    [InlineData(200, 100, 0.5f, 0, 0, 50)]
    [InlineData(100, 200, 0, 0.5f, 0, 0)]
    [InlineData(100, 200, 1, 0.5f, 50, 0)]
    public void WhatACoveringPictureHasToCutDependsOnItsFocus(int width, int height, float x, float y, int left, int top)
    {
        var half = width > height ? "h100v50h-100z" : "h50v100h-50z";
        var photo = new Picture { Sprite = Svg($"<path d='M0 0h100v100h-100z' fill='#00f'/><path d='M{left} {top}{half}' fill='#f00'/>"), Fit = PictureFit.Cover, Focus = new(x, y) };
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(width, height), Components = { photo } });
        using var picture = Draw(1080, 2340);
        Assert.All([(3, 3), (width - 3, height - 3)], place => Assert.Equal(SKColors.Red, picture.GetPixel(place.Item1, place.Item2)));
    }

    [Fact]
    public void ANineSliceKeepsItsCorners()
    {
        var frame = new Picture { Sprite = Svg("<path d='M0 0h100v100h-100z' fill='#f00'/><path d='M10 10h80v80h-80z' fill='#00f'/>"), Fit = PictureFit.NineSlice, Slices = 10 };
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(400, 200), Components = { frame } });
        using var picture = Draw(1080, 2340);
        Assert.Equal((SKColors.Red, SKColors.Blue), (picture.GetPixel(8, 100), picture.GetPixel(12, 100)));
        Assert.Equal((SKColors.Blue, SKColors.Red), (picture.GetPixel(200, 188), picture.GetPixel(200, 192)));
        Assert.Equal(SKColors.Blue, picture.GetPixel(388, 100));
    }

    [Theory]
    [InlineData(540)]
    [InlineData(407)]
    public void ANineSliceHasNoSeams(int width)
    {
        var frame = new Picture { Sprite = Svg("<path d='M0 0h100v100h-100z' fill='#f00'/>"), Fit = PictureFit.NineSlice, Slices = 9 };
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(400, 200), Components = { frame } });
        using var picture = Draw(width, width * 2340 / 1080);
        for (var x = 0; x < 390 * width / 1080; x++)
            Assert.Equal(SKColors.Red, picture.GetPixel(x, 30));
    }

    [Theory]
    [InlineData(1, 1, 0, 40, 0, true)]
    [InlineData(1, 1, 0, 0, 40, false)]
    [InlineData(1, 1, 90, 0, 40, true)]
    [InlineData(1, 1, 90, 40, 0, false)]
    [InlineData(-3, 1, 0, 140, 0, true)]
    [InlineData(1, 3, 45, 40, -40, true)]
    [InlineData(1, 3, 45, 40, 40, false)]
    [InlineData(0, 0, 0, 0, 0, false)]
    [InlineData(0, 1, 0, 40, 0, false)]
    public void TouchesFollowTurnedAndScaledParents(float scaleX, float scaleY, float angle, float x, float y, bool isHit)
    {
        var button = new Element { Size = new(100, 40), Components = { new Shape { TakesTouches = true } } };
        root.Children.Add(new Element { LocalScale = new(scaleX, scaleY, 1), Angle = angle, Children = { button } });
        Assert.Equal(isHit ? [button] : [], Canvas.HitAll(Canvas.ToScreen(root, new Vector2(x, y))));
    }

    [Fact]
    public void AnEffectReadsTheDrawingAndItsValues()
    {
        var effect = new Effect("uniform shader picture; uniform float2 size; uniform float edge; half4 main(float2 at) { return at.y < size.y * edge ? picture.eval(at).bgra : half4(0, 1, 0, 1); }");
        effect.Set("edge", 0.25f);
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(100, 100), Components = { new Shape { Fill = Color.Hex("FF0000"), Effect = effect } } });
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Blue, picture.GetPixel(50, 90));
        Assert.Equal(SKColors.Lime, picture.GetPixel(50, 60));
    }

    [Fact]
    public void ABrokenEffectIsSaidOnceAndTheDrawingStays()
    {
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(100, 100), Components = { new Shape { Fill = Color.Hex("FF0000"), Effect = new Effect("half4 main() nonsense") } } });
        Draw(1080, 2340).Dispose();
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Red, picture.GetPixel(50, 50));
        Assert.Single(player.LogLines);
    }

    [Fact]
    public void ParticlesFlyAndEnd()
    {
        var sparks = new Particles { Sprite = Svg("<path d='M0 0h100v100h-100z' fill='#fff'/>"), Life = (1, 1), Speed = (100, 100), Heading = (0, 0), Scale = (0.2f, 0.2f), Tint = (Color.Hex("FF0000"), Color.Hex("FF0000")) };
        root.Children.Add(new Element { At = Side.BottomLeft, Offset = new(100, 100), Components = { sparks } });
        sparks.Burst(1);
        player.Pass(0.5);
        using (var picture = Draw(1080, 2340))
            Assert.Equal((SKColors.Red, SKColors.Empty), (picture.GetPixel(150, 2240), picture.GetPixel(165, 2240)));
        player.Pass(0.6);
        Assert.False(sparks.IsAlive);
    }

    [Fact]
    public void ParticlesMayBeginSlowlyAndSpreadAsADiamond()
    {
        var sparks = new Particles
        {
            Sprite = Svg("<path d='M0 0h100v100h-100z' fill='#fff'/>"), Life = (1, 1), Speed = (400, 400), Heading = (45, 0), Scale = (0.2f, 0.2f), Tint = (Color.White, Color.White),
            SpreadsAsDiamond = true, Ease = Ease.InQuad,
        };
        root.Children.Add(new Element { At = Side.BottomLeft, Offset = new(100, 100), Components = { sparks } });
        sparks.Burst(1);
        player.Pass(0.5);
        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.White, picture.GetPixel(150, 2190));
    }

    [Theory]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Webp)]
    public void PhotographsAreDrawnUpright(SKEncodedImageFormat format)
    {
        using var photo = new SKBitmap(40, 20);
        photo.Erase(SKColors.Blue);
        photo.Erase(SKColors.Red, new SKRectI(0, 0, 40, 10));
        var sprite = Sprite.Read("photo", photo.Encode(format, 100).ToArray());
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(100, 100), Components = { new Picture { Sprite = sprite } } });
        using var picture = Draw(1080, 2340);
        Assert.Equal(255, picture.GetPixel(50, 35).Red, 3.0);
        Assert.Equal(255, picture.GetPixel(50, 65).Blue, 3.0);
        Assert.Equal(0, picture.GetPixel(50, 15).Alpha);
    }

    [Fact]
    public void AMissingPictureIsNamedOnceAndStoodInFor()
    {
        root.Children.Add(new Element { At = Side.TopLeft, Size = new(100, 100), Components = { new Picture("no such thing") } });
        using (var picture = Draw(1080, 2340))
            Assert.NotEqual(0, picture.GetPixel(50, 50).Alpha);
        Draw(1080, 2340).Dispose();
        Assert.Single(player.LogLines, line => line.Text.Contains("no such thing"));
    }

    [Fact]
    public void WhatDidNotChangeIsNotPaintedAgain()
    {
        var counter = new PaintCounter();
        var element = root.AddChild(new Element { Size = new(100, 100), Components = { counter } });
        Draw(1080, 2340).Dispose();
        (element.Offset, element.Angle, counter.Color, counter.Fade) = (new(10.3f, 0), 20, Color.Hex("FF0000"), 0.5f);
        Draw(1080, 2340).Dispose();
        Draw(540, 1170).Dispose();
        Assert.Equal(1, counter.Count);

        element.Size = new(100, 120);
        Draw(1080, 2340).Dispose();
        Assert.Equal(2, counter.Count);
    }

    [Fact]
    public void WhatWasAwayForLongIsDrawnAgain()
    {
        var element = root.AddChild(new Element { Margin = 0, Components = { new PaintCounter() } });
        Draw(54, 117).Dispose();
        element.Active = false;
        for (var frame = 0; frame < 2000; frame++)
            Draw(54, 117).Dispose();
        element.Active = true;
        using var picture = Draw(54, 117);
        Assert.Equal(SKColors.White, picture.GetPixel(27, 50));
    }

    [Fact]
    public void EdgesAreSharpInEverySize()
    {
        root.Children.Add(new Element { At = Side.TopLeft, Offset = new(100, -100), Size = new(100, 100), Components = { new Shape { Fill = Fill.TopDown(Color.White, Color.White) } } });
        foreach (var size in (int[])[1080, 540, 2160, 1080])
        {
            using var picture = Draw(size, size * 2340 / 1080);
            var edge = size * 100 / 1080;
            Assert.Equal((SKColors.Empty, SKColors.White), (picture.GetPixel(edge - 1, edge + 5), picture.GetPixel(edge, edge + 5)));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAGroundGoesOnBesideTheCanvas(bool runsOn)
    {
        var ground = root.AddChild(new Element { Margin = 0, Components = { new Shape { Fill = Color.Hex("FF0000"), RunsOn = runsOn, TakesTouches = true } } });
        using var picture = Draw(700, 500);
        var edge = (int)MathF.Round((700 - 500 * 1080 / 2340f) / 2);
        var beside = runsOn ? SKColors.Red : SKColors.Empty;
        Assert.Equal((beside, beside, SKColors.Red, beside),
            (picture.GetPixel(0, 250), picture.GetPixel(edge - 1, 250), picture.GetPixel(edge, 250), picture.GetPixel(699, 250)));
        Assert.Equal(runsOn ? [ground] : [], Canvas.HitAll(Canvas.ToScreen(root, new Vector2(-900, 0))));
    }

    [Fact]
    public void APictureCanRepeatItselfBesideTheCanvas()
    {
        var redAtTheLeft = Svg("<rect width='50' height='100' fill='#f00'/>");
        root.AddChild(new Element { Along = Side.Bottom, Size = new(0, 1080), Components = { new Picture { Sprite = redAtTheLeft, RunsOn = true } } });
        using var picture = Draw(1500, 500);
        var width = 500 * 1080 / 2340f;
        for (var copy = -2; copy <= 2; copy++)
        {
            var center = 750 + copy * width;
            Assert.Equal((SKColors.Red, SKColors.Empty), (picture.GetPixel((int)(center - width / 4), 450), picture.GetPixel((int)(center + width / 4), 450)));
        }
    }

    private sealed class PaintCounter : Graphic
    {
        public int Count { get; private set; }

        protected override void Paint(Painter painter)
        {
            Count++;
            painter.Fill(Outline.Rounded(new Rect(0, 0, painter.Size.X, painter.Size.Y), 10), Color.White);
        }
    }

    private static Element Surface(string color, Vector2 at, float size) =>
        new() { At = at, Size = new(size, size), Components = { new Shape { Fill = Color.Hex(color) } } };

    private static Sprite Svg(string content) =>
        Sprite.Read("test", System.Text.Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{content}</svg>"));

    private static SKBitmap Draw(int width, int height)
    {
        using var sheet = new CanvasSheet();
        sheet.Draw(Runtime.Current.Canvases, width, height);
        using var image = sheet.Picture.Copy();
        return SKBitmap.FromImage(image);
    }
}
