namespace Nimbara.Engine;

/// <summary>An account at another service.</summary>
public sealed record OutsideAccount(string Name, string Email);

/// <summary>The proof from such a service that somebody has signed in.</summary>
/// <param name="Nonce">Copied from the request, so that the proof cannot be used a second time.</param>
public sealed record IdentityToken(string Service, OutsideAccount Account, string Nonce);

/// <summary>Lets the player sign in with an account that they have at another service.</summary>
public sealed class OutsideAccounts
{
    private readonly PhoneMemory memory;
    private TaskCompletionSource<IdentityToken?>? answer;
    private string nonce = "";

    internal OutsideAccounts(PhoneMemory memory) => this.memory = memory;

    public IReadOnlyList<OutsideAccount> Known => memory.Accounts;

    /// <summary>The service for which the player is choosing, or null.</summary>
    public string? Asked { get; private set; }

    /// <summary>Asks the player to choose an account; null if they cancel.</summary>
    public Task<IdentityToken?> SignIn(string service, string nonce = "")
    {
        Decide(null);
        (Asked, this.nonce) = (service, nonce);
        answer = new();
        return answer.Task;
    }

    /// <summary>The choice of the player or a test.</summary>
    public void Decide(OutsideAccount? account)
    {
        if (Asked is not { } service)
            return;
        Asked = null;
        if (account is not null && !Known.Contains(account))
        {
            memory.Accounts.Add(account);
            memory.Change();
        }

        answer!.SetResult(account is null ? null : new IdentityToken(service, account, nonce));
    }
}
