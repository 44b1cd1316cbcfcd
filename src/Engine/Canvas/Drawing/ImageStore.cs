using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Cached images of graphics. Those that have not been shown for a while are dropped.</summary>
internal sealed class ImageStore
{
    private const long Budget = 160L << 20;
    private const int FramesBetweenSweeps = 60;
    private const int FramesKept = 60 * 30;

    /// <summary>How many graphics a frame may redraw only to make them sharper.</summary>
    private const int MostSharpened = 8;

    private readonly List<StoredImage> images = [];
    private int renewed;
    private int stroked;

    /// <summary>The number of the frame.</summary>
    public int Frame { get; private set; } = 1;

    /// <summary>Pixels per unit of the canvas. When it changes, all images are dropped.</summary>
    public float Unit { get; private set; }

    /// <summary>The picture, in pixels.</summary>
    public SKRect Whole { get; private set; }

    /// <summary>In pixels. Larger ones are mostly outside of the window and not worth keeping.</summary>
    public float LargestImage => Math.Max(4 * Whole.Width * Whole.Height, 1 << 16);

    public void BeginFrame(CanvasFrame frame)
    {
        if (Unit != frame.Scale)
            Clear();
        (Unit, Whole) = (frame.Scale, frame.Whole.ToSkia());
        (renewed, stroked) = (0, 0);
        if (++Frame % FramesBetweenSweeps == 0)
            Sweep();
    }

    /// <summary>Whether this frame may make one more new image for a graphic that has come to rest.</summary>
    public bool MayRenew() => renewed++ < MostSharpened;

    /// <summary>Whether this frame may draw one more slowly moving graphic from its strokes.</summary>
    public bool MayDrawStrokes() => stroked++ < MostSharpened;

    public StoredImage Add(StoredImage image)
    {
        image.LastUse = Frame;
        images.Add(image);
        return image;
    }

    private void Clear()
    {
        images.ForEach(static image => image.Drop());
        images.Clear();
    }

    private void Sweep()
    {
        images.RemoveAll(static image => image.Pixels is null);
        images.Sort(static (a, b) => a.LastUse.CompareTo(b.LastUse));
        var bytes = images.Sum(static image => image.Bytes);
        foreach (var image in images)
        {
            var age = Frame - image.LastUse;
            if (age < FramesKept && (bytes <= Budget || age < FramesBetweenSweeps))
                break;
            bytes -= image.Bytes;
            image.Drop();
        }
    }
}
