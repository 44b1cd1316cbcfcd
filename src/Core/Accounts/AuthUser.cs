namespace Trelvane.Core.Authentication;

/// <summary>The signed-in player. Unknown texts are empty.</summary>
public interface IAuthUser
{
    bool IsAnonymous { get; }
    string UserId { get; }
    string DisplayName { get; }
    string Email { get; }

    /// <summary>The back end's id for the sign-in method.</summary>
    string Provider { get; }
}

/// <summary>A user record that the service keeps up to date. Clone it to keep its current values.</summary>
public sealed class AuthUser : IAuthUser, IEquatable<IAuthUser>
{
    public bool IsAnonymous { get; set; }
    public string UserId { get; set; } = "";
    public string DisplayName { get; set; } = "";
    public string Email { get; set; } = "";
    public string Provider { get; set; } = "";

    /// <summary>Copies all values, or resets them if <paramref name="other"/> is null.</summary>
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
