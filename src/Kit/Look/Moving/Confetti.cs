namespace Nimbara.UI.Look;

/// <summary>Small hexagons in the game's brightest colours, thrown once when its element is shown.</summary>
public sealed class Confetti : Element
{
    private const int Each = 14;

    private static readonly Color[] colors = [Palette.Yellow, Palette.Coral, Color.Hex("7FDAD0"), Color.White, Palette.VioletLight];

    public Confetti() : base("Confetti")
    {
        Size = new Vector2(300, 300);
        foreach (var color in colors)
        {
            Components.Add(new Particles
            {
                Sprite = Assets.TryLoad<Sprite>("effects/hexagon", out var hexagon) ? hexagon : null,
                IsPlaying = false, Life = (1.2f, 2.6f), Speed = (250, 900), Scale = (0.2f, 0.55f), Gravity = new(0, -260),
                Tint = (color, color.At(0)),
            });
        }

        Components.Add(new LifecycleEventForwarder { OnEnabledEvent = { Throw } });
    }

    private void Throw()
    {
        foreach (var component in Components)
            (component as Particles)?.Burst(Each);
    }
}
