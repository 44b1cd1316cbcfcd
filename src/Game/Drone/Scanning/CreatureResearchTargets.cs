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
    private readonly List<CreatureResearchTargetModel> targets = [];

    public CreatureType CreatureType { get; init; }

    /// <summary>Of the light of a target.</summary>
    public Color TargetTextureColor { get; init; }

    public List<CreatureResearchTargetModel> Targets { get => targets; init => targets = value; }

    public int Length => targets.Count;

    public CreatureResearchTargetModel this[int index] => targets[index];

    public bool TryGetResearchTargetWithDifficulty(TargetDifficulty difficulty, [NotNullWhen(true)] out List<CreatureResearchTargetModel>? found)
    {
        found = targets.FindAll(target => target.TargetDifficulty == difficulty);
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

    /// <summary>How near the middle of the screen has to come.</summary>
    public float TargetRadius { get; init; }

    /// <summary>From the object.</summary>
    public Vector3 OffsetVector { get; init; }

    public Quaternion TargetRotation { get; init; } = Quaternion.Identity;

    public TargetDifficulty TargetDifficulty { get; init; }
}
