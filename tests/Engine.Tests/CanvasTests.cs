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

        using var picture = Draw(1080, 2340);
        Assert.Equal(SKColors.Red, picture.GetPixel(101, 51));
        Assert.Equal(SKColors.Red, picture.GetPixel(299, 149));
        Assert.Equal(SKColors.Empty, picture.GetPixel(301, 100));
        Assert.Equal(SKColors.Empty, picture.GetPixel(200, 151));
        Assert.Equal(SKColors.Blue, picture.GetPixel(540, 2240));
        Assert.Equal(SKColors.Empty, picture.GetPixel(445, 2145));
    }

    private static SKBitmap Draw(int width, int height)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        Runtime.Current.Canvases.Draw(canvas, width, height);
        return bitmap;
    }
}
