using System.Numerics;

namespace Nimbara.Engine;

internal sealed partial class CanvasPainter
{
    /// <summary>Draws a sprite in nine parts, each stretched and clipped on its own, so that the corners keep their size.</summary>
    public void Slices(Sprite sprite, Edges slices, Color tint, bool silhouette)
    {
        // Corners shrink together when the element is smaller than they are.
        var fit = Math.Min(1, Math.Min(Size.X / Math.Max(1, slices.Left + slices.Right), Size.Y / Math.Max(1, slices.Top + slices.Bottom)));
        ReadOnlySpan<float> fromX = [0, slices.Left, sprite.Size.X - slices.Right, sprite.Size.X];
        ReadOnlySpan<float> fromY = [0, slices.Bottom, sprite.Size.Y - slices.Top, sprite.Size.Y];
        ReadOnlySpan<float> toX = [0, slices.Left * fit, Size.X - slices.Right * fit, Size.X];
        ReadOnlySpan<float> toY = [0, slices.Bottom * fit, Size.Y - slices.Top * fit, Size.Y];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new Rect(toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]);
                var scale = part.Size / new Vector2(fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]);
                if (part.Width <= 0 || part.Height <= 0 || !float.IsFinite(scale.X) || !float.IsFinite(scale.Y))
                    continue;
                Canvas.Save();
                // With antialiasing, a hairline would shine through between two parts.
                Canvas.ClipRect(Widen(part, column, row).ToSkia(), antialias: false);
                Picture(sprite, new Rect(part.Left - fromX[column] * scale.X, part.Bottom - fromY[row] * scale.Y,
                    sprite.Size.X * scale.X, sprite.Size.Y * scale.Y), tint, silhouette);
                Canvas.Restore();
            }
        }
    }

    /// <summary>Outer edges are not clipped: the sprite has soft edges of its own.</summary>
    private static Rect Widen(Rect part, int column, int row) =>
        part.Inset(new Edges(column == 0 ? -Far : 0, row == 2 ? -Far : 0, column == 2 ? -Far : 0, row == 0 ? -Far : 0));
}
