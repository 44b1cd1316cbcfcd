namespace Drennic.Cloud;

/// <summary>Signs in with the player's Harbour Account.</summary>
public sealed class GoogleAuthProvider : AuthProvider
{
    private const string LogTag = "[GoogleAuthProvider]";

    private ICloudAuth? auth;

    public override AuthProviderId Id => AuthProviderId.Google;

    public override bool Init(ICloudAuth auth, Args args)
    {
        if (args.OAuthClientIdType3 is null)
        {
            Log.Error($"{LogTag}: No OAuth client ID available.  Login with Google will not be possible.");
            return false;
        }

        this.auth = auth;
        return true;
    }

    public override async Task<ICredential?> GetCredentialsAsync()
    {
        if (auth is null)
        {
            Log.Error($"{LogTag}: Singleton not available");
            return null;
        }

        if (await Device.Accounts.SignIn("Harbour Account") is { } token)
            return auth.CreateCredential(token);
        Log.Info($"{LogTag}: cancelled");
        throw new OperationCanceledException();
    }
}
