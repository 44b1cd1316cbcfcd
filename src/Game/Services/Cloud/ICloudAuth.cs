namespace Drennic.Cloud;

/// <summary>Knows the players' accounts, and who is signed in on this device, also after a restart.</summary>
public interface ICloudAuth
{
    /// <summary>Null when nobody is signed in.</summary>
    ICloudUser? CurrentUser { get; }

    /// <summary>Somebody else is signed in, or nobody; <see cref="CurrentUser"/> is new already.</summary>
    event Action? StateChanged;

    Task<ICloudUser> SignInAnonymouslyAsync();

    /// <summary>Signs in to the account that owns the credential; one that nobody owns gets a new account.</summary>
    Task<ICloudUser> SignInAndRetrieveDataWithCredentialAsync(ICredential credential);

    void SignOut();

    /// <param name="token">What the player's other service says.</param>
    /// <param name="rawNonce">Its SHA-256 digest was asked along; empty for services that take none.</param>
    ICredential CreateCredential(IdentityToken token, string rawNonce = "");
}

/// <summary>Proof of an account that the player has elsewhere.</summary>
public interface ICredential
{
    string Provider { get; }

    /// <summary>By which the provider knows the account.</summary>
    string Account { get; }

    /// <summary>It does not hold for ever.</summary>
    bool IsValid { get; }
}

/// <summary>How one way of signing in knows the player.</summary>
public sealed record CloudUserInfo(string ProviderId, string DisplayName, string Email);

public interface ICloudUser
{
    bool IsAnonymous { get; }

    string UserId { get; }

    /// <summary>One entry for each way in which this account can be signed in to.</summary>
    IReadOnlyList<CloudUserInfo> ProviderData { get; }

    /// <summary>Makes the credential one more way to sign in to this account.</summary>
    /// <exception cref="AccountConflictException">It belongs to an account already.</exception>
    Task<ICloudUser> LinkAndRetrieveDataWithCredentialAsync(ICredential credential);
}
