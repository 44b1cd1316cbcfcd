using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Reading pictures and definitions and drawing text take a hundred times as long the first time. This does it once while
/// the window opens.
/// </summary>
internal static class Rehearsal
{
    public static Task Begin() => Task.Run(static () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(16, 16));
        surface.Canvas.DrawPicture(Sprite.Read("", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 1 1'><path d='M0 0h1v1z'/></svg>"u8.ToArray()).Drawing);
        Definitions.Parse<Dictionary<string, Vector2>>("""{ "place": { "x": 1, "y": 2 } }""", "");
        foreach (var weight in Enum.GetValues<Weight>())
            TextCache.Get("Nimbara", new TextStyle(weight, 16), literal: false).Unwrapped.Draw(surface.Canvas, new TextInk(Color.White));
    });
}
