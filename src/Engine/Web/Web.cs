namespace Nimbara.Engine;

/// <summary>
/// Fetches documents by address. Addresses such as "shipped:documents/terms.md" name files that ship with the game.
/// Answers arrive in a later frame; a failure is an answer, too.
/// </summary>
public static class Web
{
    private static WebClient Client => Runtime.Current.Web;

    /// <summary>The timeout of requests that set none themselves.</summary>
    public static TimeSpan Limit
    {
        get => Client.Limit;
        set => Client.Limit = value;
    }

    /// <param name="limit">A timeout other than <see cref="Limit"/>, for requests that the player waits for.</param>
    public static Task<WebAnswer> Get(string address, TimeSpan? limit = null) => Client.Send(HttpMethod.Get, address, limit: limit);

    public static Task<WebAnswer> Head(string address) => Client.Send(HttpMethod.Head, address);

    public static Task<(WebAnswer Answer, Sprite? Picture)> GetPicture(string address) => Client.GetPicture(address);

    /// <summary>Passes on the body in blocks as it arrives, on the main thread, together with its full length, or -1 if that is unknown.</summary>
    public static Task<WebAnswer> GetStreamed(string address, Action<long, ReadOnlyMemory<byte>> receive) =>
        Client.Send(HttpMethod.Get, address, receive);

    /// <summary>Opens an http or https address in the player's browser. Anything else is refused with a warning.</summary>
    public static bool Open(string address) => Client.Open(address);
}
