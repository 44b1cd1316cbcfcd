namespace Drennic.Cloud;

/// <summary>Knows the players' accounts, and who is signed in on this device, also after a restart.</summary>
public interface ICloudAuth
{
    /// <summary>Null when nobody is signed in.</summary>
    ICloudUser? CurrentUser { get; }

    /// <summary>Raised after <see cref="CurrentUser"/> has changed.</summary>
    event Action? StateChanged;

    Task<ICloudUser> SignInAnonymouslyAsync();

    /// <summary>Signs in to the account that owns the credential, or to a new one when there is none.</summary>
    Task<ICloudUser> SignInAndRetrieveDataWithCredentialAsync(ICredential credential);

    void SignOut();

    /// <param name="token">What the player's other service says.</param>
    /// <param name="rawNonce">The text whose SHA-256 digest went along with the request; empty for services that take none.</param>
    ICredential CreateCredential(IdentityToken token, string rawNonce = "");
}

/// <summary>Proof of an account that the player has with another service.</summary>
public interface ICredential
{
    string Provider { get; }

    /// <summary>The provider's name for the account.</summary>
    string Account { get; }

    /// <summary>False once it has expired.</summary>
    bool IsValid { get; }
}

/// <summary>What the service that the player signed in with knows about them.</summary>
public sealed record CloudUserInfo(string ProviderId, string DisplayName, string Email);

public interface ICloudUser
{
    bool IsAnonymous { get; }

    string UserId { get; }

    /// <summary>One entry for each way in which this account can be signed in to.</summary>
    IReadOnlyList<CloudUserInfo> ProviderData { get; }

    /// <summary>Lets the player sign in to this account with the credential, too.</summary>
    /// <exception cref="AccountConflictException">It belongs to an account already.</exception>
    Task<ICloudUser> LinkAndRetrieveDataWithCredentialAsync(ICredential credential);
}
