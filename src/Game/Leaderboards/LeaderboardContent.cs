namespace Nimbara.Leaderboards;

/// <summary>Everything authored about leaderboards: <c>content/progression/leaderboards.json</c>.</summary>
public sealed class LeaderboardContent
{
    public List<LeaderboardModel> LeaderboardDefinitions { get; init; } = [];

    public LeaderboardRewardsModel LeaderboardRewardsModel { get; init; } = new();

    public static LeaderboardContent Load() => Definitions.Read<LeaderboardContent>(
        "progression/leaderboards", DefinitionReference.To(StoryContent.LoadCutscenes(), static cutscene => cutscene.Name));
}
