using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Many small moving sprites.</summary>
public sealed class Particles : Graphic
{
    public Sprite? Sprite { get; set; }
    /// <summary>New ones in a second.</summary>
    public float Rate { get; set; }
    public (float From, float To) Life { get; set; } = (0.6f, 1.2f);
    public (float From, float To) Speed { get; set; } = (100, 300);
    public (float From, float To) Scale { get; set; } = (0.5f, 1);
    /// <summary>Degrees counter-clockwise from the right, and the spread round it.</summary>
    public (float Angle, float Spread) Heading { get; set; } = (90, 360);
    public Vector2 Gravity { get; set; }
    public (Color From, Color To) Tint { get; set; } = (Color.White, Color.White.At(0));
    public bool IsPlaying { get; set; } = true;
    public bool IsAlive => throw new NotImplementedException();
    public void Burst(int count) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    protected override void Paint(Painter painter) => throw new NotImplementedException();
}
