namespace Nimbara.Config;

/// <summary>A handle on one key: made once, it always reads the current value.</summary>
public readonly record struct ConfigValue<T>(ConfigKey Key)
{
    public T Value => ConfigService.Read<T>(Key);

    public static implicit operator T(ConfigValue<T> value) => value.Value;
}
