namespace Nimbara.CloudFunctions.Leaderboards;

public sealed class AddPlayerToGroupResponse
{
    public bool OperationSuccessful { get; set; }

    public string AssignedGroupID { get; set; } = "";

    public override string ToString() => $"Operation Successful: {OperationSuccessful}\nAssigned Group ID: {AssignedGroupID}\n";
}
