using System.Security.Cryptography;
using System.Text;

namespace Drennic.Cloud;

/// <summary>Signs in with the player's Lighthouse Key. Each proof answers one request only, so nobody can reuse it.</summary>
public sealed class AppleAuthProvider : AuthProvider
{
    private ICloudAuth? auth;

    public override AuthProviderId Id => AuthProviderId.Apple;

    public override bool Init(ICloudAuth auth, Args args)
    {
        this.auth = auth;
        return true;
    }

    public override async Task<ICredential?> GetCredentialsAsync()
    {
        var rawNonce = RandomString.CreateCryptoRandomString(32);
        return await Device.Accounts.SignIn("Lighthouse Key", Sha256Digest(rawNonce)) is { } token
            ? auth!.CreateCredential(token, rawNonce)
            : null;
    }

    public static string Sha256Digest(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
