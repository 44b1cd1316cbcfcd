namespace Nimbara.Creatures;

/// <summary>How much research each level of a species takes. The levels run from 1 upwards.</summary>
public sealed class CreatureLevels
{
    public List<Level> Levels { get; init; } = [];

    public int MaxLevel => Levels.Count;

    public int GetLevelFromResearchScore(int score)
    {
        if (Levels.Count == 0)
        {
            Log.Warning("No Levels for Creature!");
            return 0;
        }

        if (score >= Levels[^1].ResearchScore)
            return Levels[^1].CreatureLevel;
        return Levels.Find(level => level.ResearchScore > score)!.CreatureLevel - 1;
    }

    /// <summary>0 if there is no such level.</summary>
    public int ResearchScoreRequiredForLevel(int level)
    {
        if (!IsValidLevel(level))
            Log.Warning($"Level {level} does not exist in Levels for creature");
        return Levels.Find(entry => entry.CreatureLevel == level)?.ResearchScore ?? 0;
    }

    /// <summary>Whether there is a higher one.</summary>
    public bool IsValidLevel(int level) => level < MaxLevel;

    /// <param name="currentScore">All of the research so far.</param>
    /// <param name="isAtMaxLevel">Whether there is no next level. Then the numbers mean nothing.</param>
    /// <returns>How much was gained within the level, and how much the level takes.</returns>
    public (int Gained, int Needed) GetResearchScoreValuesForProgressBar(int currentScore, out bool isAtMaxLevel)
    {
        var level = GetLevelFromResearchScore(currentScore);
        isAtMaxLevel = !IsValidLevel(level);
        var reached = ResearchScoreRequiredForLevel(level);
        return (level > 0 ? currentScore - reached : currentScore, ResearchScoreRequiredForLevel(level + 1) - reached);
    }

    /// <param name="CreatureLevel">Its number.</param>
    /// <param name="ResearchScore">How much research it takes in all.</param>
    public sealed record Level(int CreatureLevel, int ResearchScore);
}
