namespace Nimbara.AssetManagement;

/// <summary>Authored content that could not be loaded.</summary>
/// <param name="Name">What it is known by, whatever its version.</param>
/// <param name="Bundle">The asset's key.</param>
/// <param name="Url">Where it was looked for; empty when no such thing is known.</param>
public readonly record struct FailedContentOperation(string Name, string Bundle, string Url, string Message, Exception? Exception)
{
    public FailedContentOperation(string bundle, string url, Exception? exception)
        : this(GetName(bundle), bundle, url, exception?.Message ?? "There is no such asset.", exception) { }

    /// <summary>A key ends in "_" and its version: "items_3f2a" is known as "items".</summary>
    public static string GetName(string bundle) => bundle.LastIndexOf('_') is var end and > 0 ? bundle[..end] : bundle;
}
