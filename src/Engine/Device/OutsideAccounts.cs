namespace Nimbara.Engine;

/// <summary>Somebody whom another service knows.</summary>
public sealed record OutsideAccount(string Name, string Email);

/// <summary>What such a service says of who signed in.</summary>
/// <param name="Service">Which one says it.</param>
/// <param name="Account">Who it is.</param>
/// <param name="Nonce">What was asked along; by this nobody can use the proof a second time.</param>
public sealed record IdentityToken(string Service, OutsideAccount Account, string Nonce);

/// <summary>The phone's own way of signing in to a program with an account that the player has elsewhere.</summary>
public sealed class OutsideAccounts
{
    private readonly List<OutsideAccount> known =
    [
        new("Nell Harrow", "nell@harbour.example"),
        new("Tom Okafor", "tom@harbour.example"),
        new("Ines Weller", "ines@nimbara.example"),
    ];

    private TaskCompletionSource<IdentityToken?>? answer;
    private string nonce = "";

    internal OutsideAccounts() { }

    public IReadOnlyList<OutsideAccount> Known => known;

    /// <summary>The service for which the player is choosing, or null.</summary>
    public string? Asked { get; private set; }

    /// <summary>Lets the player choose; null when they would rather not.</summary>
    public Task<IdentityToken?> SignIn(string service, string nonce = "")
    {
        Decide(null);
        (Asked, this.nonce) = (service, nonce);
        answer = new();
        return answer.Task;
    }

    /// <summary>What the player or a test chooses.</summary>
    public void Decide(OutsideAccount? account)
    {
        if (Asked is not { } service)
            return;
        Asked = null;
        if (account is not null && !known.Contains(account))
            known.Add(account);
        answer!.SetResult(account is null ? null : new IdentityToken(service, account, nonce));
    }
}
