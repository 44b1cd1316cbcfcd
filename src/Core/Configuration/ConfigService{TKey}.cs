namespace Trelvane.Core;

/// <summary>Typed configuration values by key.</summary>
public abstract class ConfigService<TKey> : Singleton<ConfigService<TKey>> where TKey : struct, Enum
{
    /// <summary>The remote value, or else the compiled default.</summary>
    public abstract T Get<T>(TKey key);
}
