namespace Nimbara.Engine;

public enum WebOutcome
{
    Success,
    NoConnection,
    BadStatus,
    Unreadable,
}

/// <summary>What came back; <see cref="Body"/> is empty unless it succeeded.</summary>
public sealed record WebAnswer(WebOutcome Outcome, int Status, byte[] Body, string Error)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

/// <summary>Fetches documents by address. Addresses that begin with "shipped:" name files that came with the game.</summary>
public static class Web
{
    /// <summary>No request lasts longer.</summary>
    public static TimeSpan Limit { get; set; } = TimeSpan.FromSeconds(30);

    public static Task<WebAnswer> Get(string address) => throw new NotImplementedException();

    public static Task<WebAnswer> Head(string address) => throw new NotImplementedException();

    public static Task<(WebAnswer Answer, Sprite? Picture)> GetPicture(string address) => throw new NotImplementedException();

    /// <summary>Hands the body on in blocks as it arrives, on the main thread, with the announced length or -1.</summary>
    public static Task<WebAnswer> GetStreamed(string address, Action<long, ReadOnlyMemory<byte>> receive) => throw new NotImplementedException();

    /// <summary>Opens an absolute http or https address in the player's browser; anything else is refused with a warning.</summary>
    public static bool Open(string address) => throw new NotImplementedException();
}
