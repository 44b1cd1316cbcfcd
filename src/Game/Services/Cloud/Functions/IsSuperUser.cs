namespace Nimbara.CloudFunctions;

/// <summary>Whether a player has developers' rights.</summary>
public sealed class IsSuperUser : ACloudFunction
{
    protected override string FunctionId => "IsSuperUser";

    public Task<bool> RunAsync(IAuthUser user) => RunAsync<bool>(new() { ["id"] = user.UserId });

    /// <summary>Whether the signed-in player has them; false when that cannot be found out.</summary>
    public static async Task<bool> Get()
    {
        try
        {
            if (FunctionService.Instance?.Get<IsSuperUser>() is not { } function)
            {
                Log.Warning("[IsSuperUser] Could not access \"IsSuperUser\" cloud function instance");
                return false;
            }

            if (AuthService.Instance?.User is not { IsAnonymous: false } user)
            {
                Log.Warning("[IsSuperUser] Could not access user auth instance");
                return false;
            }

            return await function.RunAsync(user);
        }
        catch (Exception exception)
        {
            Log.Warning($"[IsSuperUser] The player's rights are not known, so there are none. {exception.Message}");
            return false;
        }
    }
}
