namespace Drennic.Cloud;

/// <summary>Signs in to the accounts of the local back end, and remembers who is signed in on this device.</summary>
internal sealed class LocalAuth(LocalCloud cloud, LocalAccounts accounts) : ICloudAuth
{
    private User? user;
    private bool hasRead;

    public event Action? StateChanged;

    public ICloudUser? CurrentUser
    {
        get
        {
            if (!hasRead)
                user = Read();
            hasRead = true;
            return user;
        }
    }

    private static string SessionFile => LocalCloud.OnDevice("signed-in.json");

    public Task<ICloudUser> SignInAnonymouslyAsync() => Become(accounts.CreateAnonymous);

    public Task<ICloudUser> SignInAndRetrieveDataWithCredentialAsync(ICredential credential) =>
        Become(() => accounts.SignIn((LocalCredential)credential));

    public void SignOut()
    {
        Disk.Try(static () => WholeFile.Delete(SessionFile), "The player will be signed in again when the game starts");
        (user, hasRead) = (null, true);
        StateChanged?.Invoke();
    }

    public ICredential CreateCredential(IdentityToken token, string rawNonce = "") => new LocalCredential(token, rawNonce);

    private Task<ICloudUser> Link(string userId, ICredential credential) => Become(() => accounts.Link(userId, (LocalCredential)credential));

    private async Task<ICloudUser> Become(Func<LocalAccounts.Account> find)
    {
        var account = await cloud.Request(find);
        Disk.Try(() => JsonFile.Write(SessionFile, account), "The player will be signed out when the game ends");
        (user, hasRead) = (new User(this, account), true);
        StateChanged?.Invoke();
        return user;
    }

    private User? Read() => JsonFile.Read<LocalAccounts.Account>(SessionFile) is { } account ? new User(this, account) : null;

    private sealed class User(LocalAuth auth, LocalAccounts.Account account) : ICloudUser
    {
        public bool IsAnonymous => account.Logins.Count == 0;

        public string UserId => account.Id;

        public IReadOnlyList<CloudUserInfo> ProviderData => account.Logins;

        public Task<ICloudUser> LinkAndRetrieveDataWithCredentialAsync(ICredential credential) => auth.Link(UserId, credential);
    }
}
