namespace Nimbara.Achievements;

/// <summary>All achievements.</summary>
public sealed class AchievementCollection
{
    public IReadOnlyList<Achievement> Achievements { get; init; } = [];
}

public sealed class Achievement
{
    public string AchievementId { get; init; } = "";
    public string DisplayName { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>All of them must be met while the program runs.</summary>
    public List<AchievementRequirement> Requirements { get; init; } = [];

    public AchievementIDReference GameServiceIDReference { get; init; } = new();
}

public sealed class AchievementRequirement
{
    public AchievementType Type { get; init; }

    /// <summary>A chapter or a species.</summary>
    public string StringValue { get; init; } = "";
}

public enum AchievementType
{
    NONE = 0,
    CHAPTER_COMPLETE = 1,
    CREATURE_UNLOCK = 2,

    /// <summary>No event reports this yet.</summary>
    CREATURE_MAX_LEVEL = 3,
}
