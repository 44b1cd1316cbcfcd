namespace Trelvane.Core.Authentication;

/// <summary>Ways to sign in.</summary>
public enum AuthProviderId
{
    Anonymous = 0,
    Google = 1,
    Apple = 2,
}
