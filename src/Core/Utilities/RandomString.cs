using System.Security.Cryptography;

namespace Trelvane.Util;

public static class RandomString
{
    private const string Charset = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz_-";

    /// <summary>Fast and reproducible with a seed. Not for secrets.</summary>
    public static string CreatePseudoRandomString(int length) =>
        string.Create(Checked(length), 0, static (text, _) =>
        {
            for (var i = 0; i < text.Length; i++)
                text[i] = Charset[Chance.Range(0, Charset.Length)];
        });

    public static string CreateCryptoRandomString(int length) =>
        RandomNumberGenerator.GetString(Charset, Checked(length));

    private static int Checked(int length) =>
        length > 0 ? length : throw new ArgumentException("Length must be positive");
}
