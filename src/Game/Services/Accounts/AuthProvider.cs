namespace Drennic.Cloud;

/// <summary>A way to sign in with an account that the player has elsewhere.</summary>
public abstract class AuthProvider : Component
{
    /// <summary>What the project's description says; null where it says nothing.</summary>
    public sealed record Args(string? CloudProjectId, string? OAuthClientIdType3);

    public abstract AuthProviderId Id { get; }

    public bool IsEnabled { get; init; } = true;

    /// <returns>False when it cannot be used.</returns>
    public abstract bool Init(ICloudAuth auth, Args args);

    /// <summary>Lets the player sign in there. Null when that came to nothing.</summary>
    public abstract Task<ICredential?> GetCredentialsAsync();
}
