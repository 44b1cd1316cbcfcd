namespace Nimbara.CreatureResearch;

/// <summary>What a research flight has brought.</summary>
/// <param name="HasLeveledUp">A level was reached.</param>
/// <param name="CreatureType">The species.</param>
/// <param name="CurrentResearchScore">Within the level, before the flight.</param>
/// <param name="ResearchScoreNeededForLevelUp">What the level takes.</param>
/// <param name="ResearchScoreGained">By the flight.</param>
/// <param name="IsMaxLevel">There is no next level.</param>
public sealed record CreatureResearchLevelUpPopupData(
    bool HasLeveledUp, CreatureType CreatureType, int CurrentResearchScore, int ResearchScoreNeededForLevelUp, int ResearchScoreGained, bool IsMaxLevel);
