using System.Numerics;

namespace Nimbara.Engine;

internal sealed partial class CanvasPainter
{
    public override void Text(string text, TextStyle style, Vector2 baseline, Color color, float align = 0)
    {
        var block = TextCache.Get(text, style, literal: true).Unwrapped;
        var line = block.Lines[0];
        Text(block, baseline + new Vector2(-line.Width * align, line.Baseline), 1, new TextInk(color));
    }

    /// <summary>Draws a set text from its upper left corner.</summary>
    public void Text(TextBlock text, Vector2 origin, float scale, TextInk ink)
    {
        Canvas.Save();
        Canvas.Translate(origin.X, origin.Y);
        // In the text, y points down; on this canvas, up.
        Canvas.Scale(scale, -scale);
        text.Draw(Canvas, ink);
        Canvas.Restore();
    }
}
