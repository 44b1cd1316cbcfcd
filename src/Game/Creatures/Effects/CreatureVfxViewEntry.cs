namespace Nimbara.Creatures;

/// <summary>An effect of a creature, and where on its body it is.</summary>
public sealed record CreatureVfxViewEntry
{
    public VfxType VfxType { get; init; }

    /// <summary>What it hangs on.</summary>
    public SceneObject? TargetParent { get; init; }

    /// <summary>Builds one.</summary>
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
