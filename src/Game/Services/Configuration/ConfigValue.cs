namespace Nimbara.Config;

/// <summary>A handle on one key, made once and read whenever the current value is needed.</summary>
public readonly record struct ConfigValue<T>(ConfigKey Key)
{
    public T Value => ConfigService.Read<T>(Key);

    public static implicit operator T(ConfigValue<T> value) => value.Value;
}
