namespace Nimbara.Performance;

public sealed class LocalPerformanceSettings : ILocalSetting<V1.LocalSettings>
{
    public bool IsBatterySaverEnabled { get; set; }

    public bool Save(V1.LocalSettings state)
    {
        state.PerformanceSettings ??= new();
        state.PerformanceSettings.IsBatterySaverEnabled = IsBatterySaverEnabled;
        return true;
    }

    public void Load(V1.LocalSettings state) => IsBatterySaverEnabled = state.PerformanceSettings?.IsBatterySaverEnabled ?? false;
}
