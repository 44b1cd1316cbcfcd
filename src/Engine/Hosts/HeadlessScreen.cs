using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A screen that nobody looks at: input is scripted, pictures are drawn when asked for.</summary>
internal sealed class HeadlessScreen(Vector2 size) : Screen
{
    public override Vector2 Size => size;

    public override bool ShowsWorld => false;

    public override string Clipboard { get; set; } = "";

    public override void SampleInput(InputState input) { }

    public override void Draw() { }

    public override void Present() { }
}
