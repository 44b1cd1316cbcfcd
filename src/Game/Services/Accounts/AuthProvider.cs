namespace Drennic.Cloud;

/// <summary>A way to sign in with an account that the player has elsewhere.</summary>
public abstract class AuthProvider : Component
{
    /// <summary>From the project's description; null where that says nothing.</summary>
    public sealed record Args(string? CloudProjectId, string? OAuthClientIdType3);

    public abstract AuthProviderId Id { get; }

    public bool IsEnabled { get; init; } = true;

    /// <returns>False when it cannot be used.</returns>
    public abstract bool Init(ICloudAuth auth, Args args);

    /// <summary>Lets the player sign in there; null when they did not.</summary>
    public abstract Task<ICredential?> GetCredentialsAsync();
}
