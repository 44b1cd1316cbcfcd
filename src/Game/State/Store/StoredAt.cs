namespace Nimbara.Store;

/// <summary>Where records are looked for.</summary>
public enum StoredAt
{
    /// <summary>In the cloud first, which may have heard from another device.</summary>
    Anywhere,
    Device,
    Cloud,
}
