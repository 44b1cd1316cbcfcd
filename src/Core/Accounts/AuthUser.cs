namespace Trelvane.Core.Authentication;

/// <summary>Who is signed in. Texts are empty when they are not known.</summary>
public interface IAuthUser
{
    bool IsAnonymous { get; }
    string UserId { get; }
    string DisplayName { get; }
    string Email { get; }

    /// <summary>The back end's id of the way in which the account signed in.</summary>
    string Provider { get; }
}

/// <summary>A user record that the service keeps up to date; whoever needs the values of a moment keeps a clone.</summary>
public sealed class AuthUser : IAuthUser, IEquatable<IAuthUser>
{
    public bool IsAnonymous { get; set; }
    public string UserId { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public string Email { get; set; } = "";
    public string Provider { get; set; } = "";

    /// <summary>Takes the values over; with null it is reset.</summary>
    public void Copy(AuthUser? other)
    {
        IsAnonymous = other?.IsAnonymous ?? false;
        UserId = other?.UserId ?? "";
        DisplayName = other?.DisplayName ?? "";
        Email = other?.Email ?? "";
        Provider = other?.Provider ?? "";
    }

    public void Reset() => Copy(null);

    public AuthUser Clone() => (AuthUser)MemberwiseClone();

    public bool Equals(IAuthUser? other) => other is not null
        && (IsAnonymous, UserId, DisplayName, Email, Provider)
        == (other.IsAnonymous, other.UserId, other.DisplayName, other.Email, other.Provider);

    public override bool Equals(object? other) => Equals(other as IAuthUser);

    public override int GetHashCode() => UserId.GetHashCode(StringComparison.Ordinal);

    public override string ToString() =>
        $"<AuthUser IsAnonymous={IsAnonymous} UserId='{UserId}' DisplayName='{DisplayName}' Email='{Email}' Provider='{Provider}'>";
}
