namespace Nimbara;

public sealed record AppIdData
{
    /// <summary>The game's id in the store for Android.</summary>
    public string AndroidAppId { get; init; } = "";
}
