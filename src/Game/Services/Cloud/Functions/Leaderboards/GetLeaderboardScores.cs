namespace Nimbara.CloudFunctions.Leaderboards;

/// <summary>Reads what a group has scored, now and lately.</summary>
public sealed class GetLeaderboardScores : ACloudFunction
{
    protected override string FunctionId => "LBGetScore";

    public Task<GetLeaderBoardScoresResponse?> RunAsync(string groupId) =>
        RunAsync<GetLeaderBoardScoresResponse>(new() { ["GroupID"] = groupId });
}
