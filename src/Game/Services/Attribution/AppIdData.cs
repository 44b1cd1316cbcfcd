namespace Nimbara;

public sealed record AppIdData
{
    /// <summary>The game's id in the store for Android.</summary>
    public string AndroidAppId { get; init; } = "";

    /// <summary>The game's id in Apple's store.</summary>
    public string AppleAppId { get; init; } = "";

    public string AppleProvisionProfileUUID { get; init; } = "";

    public string GetStoreAppId() => AndroidAppId;
}
