namespace Drennic.Cloud;

internal sealed record LocalCredential(IdentityToken Token, string RawNonce) : ICredential
{
    private const double Lifetime = 600;

    private readonly double end = Clock.RealTime + Lifetime;

    public string Provider => Token.Service;

    public string Account => Token.Account.Email;

    public bool IsValid => Clock.RealTime < end;
}
