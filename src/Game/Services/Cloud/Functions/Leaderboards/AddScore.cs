namespace Nimbara.CloudFunctions.Leaderboards;

/// <summary>Posts a player's score, in place of the one before.</summary>
public sealed class AddScore : ACloudFunction
{
    protected override string FunctionId => "LBAddScore";

    public Task<bool> RunAsync(string playerId, string groupId, int score) =>
        RunAsync<bool>(new() { ["PlayerID"] = playerId, ["GroupID"] = groupId, ["Score"] = score });
}
