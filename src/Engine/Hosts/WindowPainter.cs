using Raylib_cs;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Draws the 3D world and the 2D tree into the same frame buffer. Two libraries share one graphics context, so each
/// is told to forget what it believes of the context's state when its turn comes.
/// </summary>
internal sealed class WindowPainter : IDisposable
{
    /// <summary>GL_RGBA8, the format of the window's frame buffer.</summary>
    private const uint Rgba8 = 0x8058;

    private const int StencilBits = 8;

    private readonly GRContext context;
    private readonly CanvasSheet? sheet;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    public WindowPainter()
    {
        using var functions = GRGlInterface.Create();
        context = GRContext.CreateGl(functions);
        sheet = GraphicsCard.IsEmulated ? new CanvasSheet() : null;
        Sprite.WarmUp();
    }

    public void Draw(int width, int height)
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Runtime.Current.World.Draw(width, height);
        Rlgl.DrawRenderBatchActive();

        context.ResetContext();
        var window = SurfaceOf(width, height);
        if (sheet is not null)
            sheet.Draw(Runtime.Current.Canvases, window, width, height);
        else
            Runtime.Current.Canvases.Draw(window.Canvas, width, height);
        context.Flush();
        GiveBack(width, height);
    }

    private SKSurface SurfaceOf(int width, int height)
    {
        if (surface is not null && target is { } current && (current.Width, current.Height) == (width, height))
            return surface;
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        return surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    /// <summary>Sets what the library of the 3D world takes for granted.</summary>
    private static void GiveBack(int width, int height)
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableScissorTest();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        // It remembers the mode and would not set it again: only a change reaches the context.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.Viewport(0, 0, width, height);
    }

    public void Dispose()
    {
        sheet?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
    }
}
