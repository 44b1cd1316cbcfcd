namespace Nimbara.CloudFunctions.Leaderboards;

/// <summary>Lets a player into a certain group.</summary>
public sealed class AddPlayerToGroup : ACloudFunction
{
    protected override string FunctionId => "LBAddPlayerToGID";

    public Task<bool> RunAsync(string playerID, string playerName, string groupID) =>
        RunAsync<bool>(new() { ["PlayerID"] = playerID, ["GroupID"] = groupID, ["Name"] = playerName });
}
