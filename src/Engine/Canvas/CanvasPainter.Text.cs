using System.Numerics;

namespace Nimbara.Engine;

internal sealed partial class CanvasPainter
{
    public override void Text(string text, TextStyle style, Vector2 baseline, Color color, float align = 0) =>
        throw new NotImplementedException();
}
