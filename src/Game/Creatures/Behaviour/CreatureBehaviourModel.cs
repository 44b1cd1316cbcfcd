namespace Nimbara.Creatures;

/// <summary>How creatures look about.</summary>
public sealed class CreatureBehaviourModel : Model
{
    /// <summary>How far the head has turned, by how far the look has come: -1 is left, 1 right.</summary>
    public Curve LookCurve { get; init; } = Curve.Through((-1, 1), (-0.5f, 0.6f), (0, 0), (0.5f, 0.6f), (1, 1));

    public float LookSpeed { get; init; } = 0.8f;
}
