namespace Nimbara.Engine;

/// <summary>
/// Fetches documents by address. Addresses such as "shipped:documents/terms.md" name files that came with the game.
/// Every answer arrives in a later frame; a failure is an answer, too.
/// </summary>
public static class Web
{
    private static WebClient Client => Runtime.Current.Web;

    /// <summary>No request lasts longer.</summary>
    public static TimeSpan Limit
    {
        get => Client.Limit;
        set => Client.Limit = value;
    }

    /// <param name="address">See the class.</param>
    /// <param name="limit">A shorter limit than <see cref="Limit"/>, for what the player waits for.</param>
    public static Task<WebAnswer> Get(string address, TimeSpan? limit = null) => Client.Send(HttpMethod.Get, address, limit: limit);

    public static Task<WebAnswer> Head(string address) => Client.Send(HttpMethod.Head, address);

    public static Task<(WebAnswer Answer, Sprite? Picture)> GetPicture(string address) => Client.GetPicture(address);

    /// <summary>Hands the body on in blocks as it arrives, on the main thread, with the announced length or -1.</summary>
    public static Task<WebAnswer> GetStreamed(string address, Action<long, ReadOnlyMemory<byte>> receive) =>
        Client.Send(HttpMethod.Get, address, receive);

    /// <summary>Opens an absolute http or https address in the player's browser; anything else is refused with a warning.</summary>
    public static bool Open(string address) => Client.Open(address);
}
