namespace Nimbara.Creatures;

/// <summary>An effect of a creature, and its place on the body.</summary>
public sealed record CreatureVfxViewEntry
{
    public VfxType VfxType { get; init; }

    /// <summary>The part of the body that carries it.</summary>
    public SceneObject? TargetParent { get; init; }

    /// <summary>Builds the effect.</summary>
    public Func<SceneObject>? TargetObject { get; init; }

    public Vector3 TargetOffset { get; init; }

    /// <summary>In degrees.</summary>
    public Vector3 TargetRotation { get; init; }

    /// <summary>0 counts as 1.</summary>
    public float TargetScale { get => field == 0 ? 1 : field; init; }

    /// <inheritdoc cref="TargetScale"/>
    public float TargetTime { get => field == 0 ? 1 : field; init; }

    public bool IsTrailFX => VfxType is VfxType.TrailFX;
}
