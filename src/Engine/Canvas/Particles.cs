using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>Many small moving sprites, which start at random places in the element.</summary>
public sealed class Particles : Graphic
{
    private static readonly SKRotationScaleMatrix Nowhere = new(0, 0, 0, 0);
    private static readonly (SKRotationScaleMatrix[] Places, SKRect[] Sources, SKColor[] Tints) single = (new SKRotationScaleMatrix[1], new SKRect[1], new SKColor[1]);

    private readonly List<Particle> particles = [];
    private SKRotationScaleMatrix[] places = [];
    private SKRect[] sources = [];
    private SKColor[] tints = [];
    private StoredImage? image;
    private float due;

    public Sprite? Sprite { get; set { field = value; image = null; Redraw(); } }

    /// <summary>New particles per second.</summary>
    public float Rate { get; set; }

    public (float From, float To) Life { get; set; } = (0.6f, 1.2f);

    public (float From, float To) Speed { get; set; } = (100, 300);

    /// <summary>Of the sprite's own size.</summary>
    public (float From, float To) Scale { get; set; } = (0.5f, 1);

    /// <summary>In degrees counter-clockwise from the right, and the spread around that.</summary>
    public (float Angle, float Spread) Heading { get; set; } = (90, 360);

    /// <summary>Whether particles that start at one place and are equally fast lie on a diamond, not on a circle.</summary>
    public bool SpreadsAsDiamond { get; set; }

    /// <summary>How a particle's way is divided over its life. <see cref="Speed"/> is the average.</summary>
    public Ease Ease { get; set; }

    public Vector2 Gravity { get; set; }

    /// <summary>At the start and at the end of a particle's life.</summary>
    public (Color From, Color To) Tint { get; set; } = (Color.White, Color.White.At(0));

    /// <summary>How many seconds a particle fades in and out, on top of <see cref="Tint"/>.</summary>
    public (float In, float Out) FadeTimes { get; set; }

    /// <summary>How many seconds a particle takes for a turn about its vertical axis; 0 if it does not turn.</summary>
    public float SpinTime { get; set; }

    /// <summary>Whether new particles appear. The existing ones always live to their end.</summary>
    public bool IsPlaying { get; set; } = true;

    public bool IsAlive => particles.Count > 0;

    private record struct Particle(Vector2 Place, Vector2 Speed, float Scale, float Age, float Life, float Turned)
    {
        /// <summary>How wide it looks from the front; negative from behind.</summary>
        public readonly float WidthAt(float spinTime) => MathF.Cos((Turned + Age / spinTime) * MathF.Tau);
    }

    public void Burst(int count)
    {
        if (count > 0)
            Redraw();
        var rect = Element.Rect;
        for (; count > 0; count--)
        {
            var (sin, cos) = MathF.SinCos((Heading.Angle + Heading.Spread * (Random.NextSingle() - 0.5f)) * MathF.PI / 180);
            var reach = SpreadsAsDiamond ? 1 / (MathF.Abs(sin) + MathF.Abs(cos)) : 1;
            particles.Add(new Particle(new Vector2(Random.NextSingle() * rect.Width, Random.NextSingle() * rect.Height),
                new Vector2(cos, sin) * reach * Between(Speed), Between(Scale), 0, Math.Max(Between(Life), 0.001f), Random.NextSingle()));
        }
    }

    public void Clear()
    {
        particles.Clear();
        Redraw();
    }

    protected override void Paint(Painter painter) { }

    protected override void OnUpdate()
    {
        var time = Clock.Delta;
        if (time > 0 && particles.Count > 0)
            Redraw();
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            var way = Ease.At(particle.Age / particle.Life);
            particle.Age += time;
            if (particle.Age >= particle.Life)
            {
                particles[i] = particles[^1];
                particles.RemoveAt(particles.Count - 1);
                continue;
            }

            particle.Speed += Gravity * time;
            particle.Place += particle.Speed * (Ease.At(particle.Age / particle.Life) - way) * particle.Life;
            particles[i] = particle;
        }

        due = IsPlaying ? due + Rate * time : 0;
        Burst((int)due);
        due -= (int)due;
    }

    internal override SKRect BoundsIn(Vector2 size)
    {
        if (Sprite is null || particles.Count == 0)
            return SKRect.Empty;
        var (least, most) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        var largest = 0f;
        foreach (var particle in particles)
        {
            (least, most) = (Vector2.Min(least, particle.Place), Vector2.Max(most, particle.Place));
            largest = Math.Max(largest, particle.Scale);
        }

        var reach = Sprite.Size / 2 * largest;
        return new SKRect(least.X - reach.X, least.Y - reach.Y, most.X + reach.X, most.Y + reach.Y);
    }

    internal override PrintPlan? Prepare(in Placing placing, ImageStore images)
    {
        var largest = Math.Max(Scale.From, Scale.To) * images.Unit;
        var pixels = Sprite!.Size * largest;
        if (image?.Pixels is null || MathF.Abs(image.Pixels.Width - pixels.X) > 1)
            image = images.Add(new StoredImage(Sprite.Draw(pixels), Matrix3x2.Identity, default));

        image.LastUse = images.Frame;
        Arrange(placing, new Vector2(image.Pixels!.Width, image.Pixels.Height), largest);
        return null;
    }

    internal override void Draw(in Placing placing, CanvasPen pen)
    {
        if (SpinTime == 0)
        {
            pen.Target.ResetMatrix();
            Draw(sources, places, tints, pen.Tint(placing.Tint), pen.Target);
            return;
        }

        // Pictures that are drawn together cannot be narrowed one by one.
        for (var i = 0; i < particles.Count; i++)
        {
            (single.Sources[0], single.Places[0], single.Tints[0]) = (sources[i], places[i], tints[i]);
            pen.Target.SetMatrix(SKMatrix.CreateScale(particles[i].WidthAt(SpinTime), 1, Vector2.Transform(particles[i].Place, placing.ToPixels).X, 0));
            Draw(single.Sources, single.Places, single.Tints, pen.Tint(placing.Tint), pen.Target);
        }
    }

    private void Draw(SKRect[] from, SKRotationScaleMatrix[] to, SKColor[] colors, SKPaint? paint, SKCanvas target) =>
        target.DrawAtlas(image!.Pixels, from, to, colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), paint);

    /// <summary>Fills the arrays that Skia draws from. They only grow; unused places have size zero.</summary>
    private void Arrange(in Placing placing, Vector2 pixels, float pixelsPerUnit)
    {
        if (places.Length < particles.Count)
        {
            var length = Math.Max(16, particles.Count * 2);
            (places, sources, tints) = (new SKRotationScaleMatrix[length], new SKRect[length], new SKColor[length]);
        }

        var matrix = placing.ToPixels;
        var along = new Vector2(matrix.M11, matrix.M12) / pixelsPerUnit;
        for (var i = 0; i < places.Length; i++)
        {
            if (i >= particles.Count)
            {
                places[i] = Nowhere;
                continue;
            }

            var particle = particles[i];
            var turn = along * particle.Scale;
            var center = Vector2.Transform(particle.Place, matrix);
            var corner = center - new Vector2(turn.X * pixels.X - turn.Y * pixels.Y, turn.Y * pixels.X + turn.X * pixels.Y) / 2;
            places[i] = new SKRotationScaleMatrix(turn.X, turn.Y, corner.X, corner.Y);
            sources[i] = new SKRect(0, 0, pixels.X, pixels.Y);
            var tint = Color.Mix(Tint.From, Tint.To, particle.Age / particle.Life);
            tints[i] = tint.At(tint.A * OpacityOf(particle)).ToSkia8();
        }
    }

    private float OpacityOf(in Particle particle)
    {
        var appeared = FadeTimes.In > 0 ? particle.Age / FadeTimes.In : 1;
        var left = FadeTimes.Out > 0 ? (particle.Life - particle.Age) / FadeTimes.Out : 1;
        return Math.Clamp(Math.Min(appeared, left), 0, 1);
    }

    private static Random Random => Runtime.Current.Canvases.Sparks;

    /// <summary>A random number for a visual effect, so not one of <see cref="Chance"/>.</summary>
    internal static float Between((float From, float To) range) => range.From + (range.To - range.From) * Random.NextSingle();
}
