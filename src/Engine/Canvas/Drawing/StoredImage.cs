using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>An image that is there until its memory is wanted for others.</summary>
internal sealed class StoredImage(SKImage pixels)
{
    /// <summary>Null when it had to go.</summary>
    public SKImage? Pixels { get; private set; } = pixels;

    public long Bytes { get; } = pixels.Info.BytesSize64;

    /// <summary>The frame that showed it last.</summary>
    public int LastUse { get; set; }

    public void Drop()
    {
        Pixels?.Dispose();
        Pixels = null;
    }
}
