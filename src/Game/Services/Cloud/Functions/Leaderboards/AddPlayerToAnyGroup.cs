namespace Nimbara.CloudFunctions.Leaderboards;

/// <summary>Finds a group for a player.</summary>
public sealed class AddPlayerToAnyGroup : ACloudFunction
{
    protected override string FunctionId => "LBAddPlayerToAnyGroup";

    public Task<AddPlayerToGroupResponse?> RunAsync(string playerId, string name) =>
        RunAsync<AddPlayerToGroupResponse>(new() { ["PlayerID"] = playerId, ["Name"] = name });
}
