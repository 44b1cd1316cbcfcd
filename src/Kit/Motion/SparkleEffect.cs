namespace Nimbara.Animation;

/// <summary>Throws a ring of stars from the middle of its element.</summary>
public sealed class SparkleEffect : Component
{
    public Func<Element> SparkleStar { get; init; } = static () =>
        new Element("Star") { Size = new(44), Components = { new Picture("effects/spark") } };

    public int NumStars { get; init; } = 10;

    public float DurationSeconds { get; init; } = 1;

    /// <summary>How far the stars come.</summary>
    public float MaxDist { get; init; } = 100;

    public void Activate()
    {
        for (var i = 0; i < NumStars; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / NumStars);
            var star = Owner.AddChild(SparkleStar());
            star.OffsetTo(new Vector2(cos, sin) * MaxDist, DurationSeconds);
            star.ScaleTo(0, DurationSeconds).OnCompleted(star.Destroy);
        }
    }
}
