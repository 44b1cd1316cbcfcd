using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Emits small pictures that stay behind in the world, at most 32 at a time.</summary>
/// <remarks>Sizes depend on the object's local scale, not on its parents'.</remarks>
public sealed class WorldParticles : Component
{
    private readonly MovingSheets sheets = new();
    private readonly Particle[] particles = new Particle[MovingSheets.Most];
    private Renderer? renderer;
    private Vector3 before;
    private float due;

    public Texture? Picture { get; init; }

    /// <summary>New ones per second.</summary>
    public float RateOverTime { get; set; }

    /// <summary>New ones per unit that the object moves.</summary>
    public float RateOverDistance { get; set; }

    public int MaxParticles { get; set; } = MovingSheets.Most;

    /// <summary>In seconds.</summary>
    public (float From, float To) Life { get; init; } = (2, 4);

    /// <summary>In the object's units.</summary>
    public (float From, float To) Size { get; init; } = (1, 2);

    public float StartSizeMultiplier { get; set; } = 1;

    /// <summary>The greatest distance from the object at which they appear, in its units.</summary>
    public float Spread { get; init; } = 1;

    /// <summary>Their velocity, in the object's units per second.</summary>
    public Vector3 Drift { get; init; }

    public Color Tint { get; init; } = Color.White;

    /// <summary>Whether it emits new ones. Existing ones live on.</summary>
    public bool IsPlaying { get; set; } = true;

    private record struct Particle(Vector3 Place, Vector3 Speed, float Size, float Age, float Life);

    protected override void OnCreated() => renderer = Owner.Add(sheets.Show(Picture));

    protected override void OnEnabled()
    {
        Array.Clear(particles);
        before = Owner.Position;
        renderer?.Enabled = true;
    }

    protected override void OnLateUpdate()
    {
        var place = Owner.Position;
        due = IsPlaying ? due + RateOverTime * Clock.Delta + RateOverDistance * Vector3.Distance(place, before) : 0;
        before = place;
        for (var i = 0; i < particles.Length; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += Clock.Delta;
            if (particle.Age >= particle.Life)
            {
                if (due < 1 || i >= MaxParticles)
                {
                    sheets.Hide(i);
                    continue;
                }

                due--;
                particle = New();
            }

            particle.Place += particle.Speed * Clock.Delta;
            var share = particle.Age / particle.Life;
            // Fades in quickly and out slowly.
            sheets.Place(i, particle.Place, particle.Size, Tint.At(Tint.A * Math.Min(1, 6 * share) * (1 - share)));
        }

        due = Math.Min(due, 1);
    }

    protected override void OnDisabled() => renderer?.Enabled = false;

    private Particle New()
    {
        var scale = Owner.LocalScale.X;
        var away = new Vector3(Particles.Between((-1, 1)), Particles.Between((-1, 1)), Particles.Between((-1, 1))) * Spread;
        return new Particle(
            Owner.Position + away * scale, Drift * scale * Particles.Between((0.5f, 1.5f)),
            Particles.Between(Size) * scale * StartSizeMultiplier, 0, Particles.Between(Life));
    }
}
