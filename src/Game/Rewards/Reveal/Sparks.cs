namespace Nimbara.UI.Look;

/// <summary>Small lights that rise round something closed.</summary>
public sealed class Sparks : Element
{
    public Sparks() : base("Sparks")
    {
        Size = new Vector2(900, 760);
        Components.Add(new Particles
        {
            Sprite = Assets.TryLoad<Sprite>("effects/hexagon", out var sprite) ? sprite : null,
            Rate = 26, Life = (1.2f, 2.2f), Speed = (40, 160), Scale = (0.15f, 0.5f),
            Heading = (90, 70), Tint = (Palette.Foam, Palette.Foam.At(0)), FadeTimes = (0.3f, 0.8f),
        });
    }
}
