namespace Nimbara.Animation;

/// <summary>
/// Lets a few small pictures rise and fade within its element, again and again. When switched off, it sends no
/// new ones and lets the others finish.
/// </summary>
public sealed class UIParticleController : Component
{
    private readonly Particles particles = new();

    public string Picture { get; init; } = "effects/mote";

    /// <summary>The size of a picture, in units of the canvas.</summary>
    public float Size { get; init; } = 22;

    /// <summary>How many are visible at the same time, at equal distances.</summary>
    public int NumberOfParticles { get; init; } = 4;

    /// <summary>How long each is visible, in seconds.</summary>
    public float MoveDuration { get; init; } = 2;

    public Ease MoveEase { get; init; }

    public float FadeInDuration { get; init; } = 0.3f;

    public float FadeOutDuration { get; init; } = 0.6f;

    /// <summary>How far from the middle they start, as a part of the width.</summary>
    public float SpreadFromCenter { get; init; } = 0.33f;

    /// <summary>How far they rise, as a part of the height.</summary>
    public float Distance { get; init; } = 0.45f;

    /// <summary>By how much their sizes differ.</summary>
    public float ScaleVariation { get; init; } = 0.25f;

    /// <summary>Whether they turn about their vertical axis.</summary>
    public bool RotateOnYAxis { get; init; }

    /// <summary>How long one turn takes, in seconds.</summary>
    public float RotationTime { get; init; } = 0.5f;

    /// <summary>From the start to the end of their way.</summary>
    public Color StartColor { get; init; } = Color.White;

    public Color EndColor { get; init; } = Color.White;

    /// <summary>Whether they move in all directions instead of upwards. They end on a diamond.</summary>
    public bool Circular { get; init; }

    protected override void OnCreated()
    {
        if (!Assets.TryLoad<Sprite>(Picture, out var sprite))
            return;
        var scale = Size / sprite.Size.X;
        particles.Sprite = sprite;
        particles.Rate = NumberOfParticles / MoveDuration;
        particles.Life = (MoveDuration, MoveDuration);
        particles.Heading = (90, Circular ? 360 : 0);
        particles.SpreadsAsDiamond = Circular;
        particles.Ease = MoveEase;
        particles.Scale = (scale * (1 - ScaleVariation), scale * (1 + ScaleVariation));
        particles.Tint = (StartColor, EndColor);
        particles.SpinTime = RotateOnYAxis ? RotationTime : 0;
        particles.FadeTimes = (FadeInDuration, FadeOutDuration);
        Owner.AddChild(new Element("Particles")
        {
            AnchorMin = new(0.5f - SpreadFromCenter, 0.5f), AnchorMax = new(0.5f + SpreadFromCenter, 0.5f), Pivot = Side.Center,
            IgnoresLayout = true, Components = { particles },
        });
    }

    protected override void OnEnabled() => particles.IsPlaying = true;

    protected override void OnDisabled() => particles.IsPlaying = false;

    protected override void OnUpdate()
    {
        var speed = Element.Height * Distance / MoveDuration;
        particles.Speed = (speed, speed);
    }
}
