using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Images that were drawn once to be shown often. Those that nobody showed for long give way.</summary>
internal sealed class ImageStore
{
    private const long Budget = 160L << 20;
    private const int FramesBetweenSweeps = 60;
    private const int FramesKept = 60 * 30;

    /// <summary>How many images a frame may draw again only to be a little sharper.</summary>
    private const int RefinementsPerFrame = 8;

    private readonly List<StoredImage> images = [];
    private long bytes;
    private int refinements;

    /// <summary>Counts the frames that were drawn.</summary>
    public int Frame { get; private set; } = 1;

    public void BeginFrame()
    {
        refinements = 0;
        if (++Frame % FramesBetweenSweeps == 0)
            Sweep();
    }

    public bool MayRefine() => refinements++ < RefinementsPerFrame;

    public StoredImage Add(SKImage pixels)
    {
        var image = new StoredImage(pixels) { LastUse = Frame };
        images.Add(image);
        bytes += image.Bytes;
        return image;
    }

    private void Sweep()
    {
        images.Sort(static (a, b) => a.LastUse.CompareTo(b.LastUse));
        var gone = 0;
        for (; gone < images.Count; gone++)
        {
            var age = Frame - images[gone].LastUse;
            if (age < FramesKept && (bytes <= Budget || age < FramesBetweenSweeps))
                break;
            bytes -= images[gone].Bytes;
            images[gone].Drop();
        }

        images.RemoveRange(0, gone);
    }
}
