using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureResearch;

public enum TargetDifficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}

/// <summary>The places on a species' body that can be scanned.</summary>
public sealed class CreatureResearchTargetCollection : Model
{
    public CreatureType CreatureType { get; init; }

    /// <summary>The colour of the targets' light.</summary>
    public Color TargetTextureColor { get; init; }

    public List<CreatureResearchTargetModel> Targets { get; init; } = [];

    public int Length => Targets.Count;

    public CreatureResearchTargetModel this[int index] => Targets[index];

    public bool TryGetResearchTargetWithDifficulty(TargetDifficulty difficulty, [NotNullWhen(true)] out List<CreatureResearchTargetModel>? found)
    {
        found = Targets.FindAll(target => target.TargetDifficulty == difficulty);
        if (found.Count == 0)
            found = null;
        return found is not null;
    }
}

/// <summary>One of these places.</summary>
public sealed class CreatureResearchTargetModel
{
    /// <summary>The object below the creature that carries the target.</summary>
    public string TargetObjectName { get; init; } = "";

    /// <summary>How large the target is drawn, and the score that rises from it.</summary>
    public float TargetSizeFactor { get; init; } = 1;

    /// <summary>How near the middle of the screen has to be to scan it.</summary>
    public float TargetRadius { get; init; }

    /// <summary>Its offset from the object.</summary>
    public Vector3 OffsetVector { get; init; }

    public Quaternion TargetRotation { get; init; } = Quaternion.Identity;

    public TargetDifficulty TargetDifficulty { get; init; }
}
