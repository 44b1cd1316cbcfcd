using Raylib_cs;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Draws the 3D world, and lays the 2D tree over it. The graphics card draws the world, the processor the tree: most of
/// a screen rests, and what does not is small. A window in which nothing changed is left as it is.
/// </summary>
internal sealed unsafe class WindowPainter : IDisposable
{
    /// <summary>
    /// In seconds. Where the system does not keep what windows show, whatever covered this one left a hole in it, and
    /// nobody tells: so all of it is drawn now and then, also when nothing changed.
    /// </summary>
    private const double Trusted = 0.5;

    /// <summary>In milliseconds. A frame that has taken so long for other things, as for building a panel, had better end.</summary>
    private const double Late = 10;

    /// <summary>The most frames by which the first picture of the world may be delayed.</summary>
    private const int LongestHold = 6;

    private readonly CanvasSheet sheet = new();
    private readonly SheetTexture texture = new();

    /// <summary>When all of the window was drawn last.</summary>
    private double drawn = double.NegativeInfinity;

    /// <summary>By how many frames the first picture of the world has been delayed so far.</summary>
    private int held;

    private static bool IsLate => Runtime.Current.Frames.SoFar > Late;

    /// <returns>Whether there is something to present.</returns>
    public bool Draw(int width, int height)
    {
        sheet.Read(Runtime.Current.Canvases, width, height);
        var world = Runtime.Current.World;
        if (!IsLate)
            world.Rehearse(width, height);
        if (world.Cameras.Count == 0 || sheet.HidesWorld)
            return DrawSheet(width, height);
        // When the world comes into view, much has to be created and sent to the graphics card. Its first picture waits for that.
        held = !world.IsShown && (IsLate || !world.IsKnown) && held < LongestHold ? held + 1 : 0;
        if (held > 0)
            return false;
        DrawWorld(width, height);
        return true;
    }

    private void DrawWorld(int width, int height)
    {
        var (canvases, world) = (Runtime.Current.Canvases, Runtime.Current.World);
        Raylib.BeginDrawing();
        var looksBehind = canvases.LooksBehind;
        if (looksBehind)
            world.Draw(width, height, isLate: true);
        using (var behind = looksBehind ? world.Read() : null)
            texture.Update(sheet.Picture, sheet.Draw(canvases, behind));
        if (!looksBehind)
            world.Draw(width, height, IsLate);
        world.Show(width, height);
        // What lies over the world, such as the button that ends the film, is no part of it.
        if (Runtime.Current.Phone.Recorder.IsRecording)
            Film(width, height);
        texture.DrawOver(sheet.Picture);
        drawn = double.NegativeInfinity;
    }

    private static void Film(int width, int height) => Runtime.Current.Phone.Recorder.Film(() => ReadWindow(width, height));

    private bool DrawSheet(int width, int height)
    {
        var (all, changed) = (new SKRectI(0, 0, width, height), sheet.Draw(Runtime.Current.Canvases));
        if (Clock.RealTime - drawn > Trusted)
            (changed, drawn) = (all, Clock.RealTime);
        if (changed.IsEmpty)
            return false;
        texture.Update(sheet.Picture, changed);
        // A card that the processor plays copies what it presents, and still has the rest of the picture.
        var part = GraphicsCard.IsEmulated ? changed : all;
        Raylib.BeginDrawing();
        // A Mac tells nobody that the window has come to a screen of another density.
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(part.Left, height - part.Bottom, part.Width, part.Height);
        texture.Draw();
        Rlgl.DisableScissorTest();
        return true;
    }

    /// <summary>What was drawn last, before it is presented.</summary>
    public SKImage Read(int width, int height) => Runtime.Current.World.Cameras.Count == 0 ? sheet.Picture.Copy() : ReadWindow(width, height);

    private static SKImage ReadWindow(int width, int height)
    {
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (IntPtr)pixels);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    public void Dispose()
    {
        sheet.Dispose();
        texture.Dispose();
    }
}
