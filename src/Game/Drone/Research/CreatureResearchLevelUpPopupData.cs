namespace Nimbara.CreatureResearch;

/// <summary>The result of a research flight.</summary>
/// <param name="HasLeveledUp">A level was reached.</param>
/// <param name="CreatureType">The species.</param>
/// <param name="CurrentResearchScore">The score within the level before the flight.</param>
/// <param name="ResearchScoreNeededForLevelUp">The score that the level takes.</param>
/// <param name="ResearchScoreGained">The score of the flight.</param>
/// <param name="IsMaxLevel">There is no next level.</param>
public sealed record CreatureResearchLevelUpPopupData(
    bool HasLeveledUp, CreatureType CreatureType, int CurrentResearchScore, int ResearchScoreNeededForLevelUp, int ResearchScoreGained, bool IsMaxLevel);
