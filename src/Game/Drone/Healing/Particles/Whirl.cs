namespace Nimbara.CreatureWellness;

/// <summary>Pictures that circle the middle of the element.</summary>
public sealed class Whirl : Graphic
{
    private const int Count = 9;

    /// <summary>Degrees a second at a speed of 1.</summary>
    private const float Pace = 90;

    private const float PictureSize = 90;

    private float angle;
    private float opacity;

    public required string Picture { get; init; }

    /// <summary>Multiplies all of the movement.</summary>
    public float SpeedModifier { get; set; } = 1;

    public float OrbitalZ { get; set; } = 1;

    /// <summary>Whether they are shown. They fade in and out.</summary>
    public bool IsPlaying { get; set; }

    protected override void OnUpdate()
    {
        angle += Pace * SpeedModifier * OrbitalZ * Clock.Delta;
        opacity = Math.Clamp(opacity + (IsPlaying ? 2 : -2) * Clock.Delta, 0, 1);
        Redraw();
    }

    protected override void Paint(Painter painter)
    {
        if (opacity <= 0 || !Assets.TryLoad<Sprite>(Picture, out var sprite))
            return;
        var (center, reach) = (painter.Size / 2, painter.Size / 2 - new Vector2(PictureSize / 2));
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos((angle + i * 360f / Count) * MathF.PI / 180);
            // A flattened circle, with larger pictures in front, looks like a ring round the creature.
            painter.Picture(sprite, Rect.Around(center + new Vector2(cos, sin * 0.35f) * reach, new Vector2(PictureSize * (1 - 0.25f * sin))), Color.White.At(opacity));
        }
    }
}
