namespace Drennic.Cloud;

/// <summary>A credential could not be linked to an account.</summary>
public sealed class AccountConflictException(int errorCode) : Exception($"The account could not be linked ({errorCode}).")
{
    /// <summary>The credential belongs to another account.</summary>
    public const int CredentialAlreadyInUse = 10;

    public int ErrorCode { get; } = errorCode;
}
