namespace Nimbara.Notifications.Configuration;

/// <summary>Which notifications the player wants. None comes without <see cref="Enabled"/>.</summary>
public sealed class NotificationConfiguration : ILocalSetting<V1.LocalSettings>
{
    private Configurations configuration = Configurations.All;

    [Flags]
    public enum Configurations
    {
        None = 0,
        Enabled = 1,
        EnergyReplenished = 2,
        ProducerReplenished = 4,
        ChestReady = 8,
        All = 15,
    }

    public bool Enabled
    {
        get => this[Configurations.Enabled];
        set => this[Configurations.Enabled] = value;
    }

    public bool EnergyReplenished
    {
        get => this[Configurations.EnergyReplenished];
        set => this[Configurations.EnergyReplenished] = value;
    }

    public bool ProducerReplenished
    {
        get => this[Configurations.ProducerReplenished];
        set => this[Configurations.ProducerReplenished] = value;
    }

    public bool ChestReady
    {
        get => this[Configurations.ChestReady];
        set => this[Configurations.ChestReady] = value;
    }

    public bool this[Configurations kind]
    {
        get => configuration.HasFlag(kind);
        set => configuration = value ? configuration | kind : configuration & ~kind;
    }

    public bool Save(V1.LocalSettings state)
    {
        var changed = state.NotificationConfiguration != (int)configuration;
        state.NotificationConfiguration = (int)configuration;
        return changed;
    }

    public void Load(V1.LocalSettings state) => configuration = (Configurations)state.NotificationConfiguration;
}
