using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// The 2D tree, drawn by the processor and laid over the world as one picture. Where there is no graphics card
/// this takes less than half the time of drawing it through one that is emulated.
/// </summary>
internal sealed class CanvasSheet : IDisposable
{
    private SKSurface? sheet;
    private SKImageInfo info;

    public void Draw(CanvasTree canvases, SKSurface window, int width, int height)
    {
        var sheet = SheetOf(width, height);
        if (canvases.LooksBehind)
            ReadWorld(window, sheet);
        else
            sheet.Canvas.Clear();
        canvases.Draw(sheet.Canvas, width, height);
        sheet.Draw(window.Canvas, 0, 0, SKSamplingOptions.Default, null);
    }

    private SKSurface SheetOf(int width, int height)
    {
        if (sheet is not null && (info.Width, info.Height) == (width, height))
            return sheet;
        sheet?.Dispose();
        info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        return sheet = SKSurface.Create(info);
    }

    /// <summary>What is blurred behind a panel is the world, too.</summary>
    private void ReadWorld(SKSurface window, SKSurface sheet)
    {
        using var pixels = sheet.PeekPixels();
        window.ReadPixels(info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
    }

    public void Dispose() => sheet?.Dispose();
}
