namespace Nimbara.Performance;

/// <summary>Draws fewer frames for players who save their battery.</summary>
public sealed class PerformanceController : Controller<PerformanceConfig, PerformanceManager>
{
    private const string LogTag = "<color=#00FFBF>[Performance]</color>";

    /// <summary>A published configuration replaces the authored one only when it says so.</summary>
    public override void Initialize(PerformanceConfig model)
    {
        base.Initialize(model);
        if (ConfigService.Read<DevicePerformanceConfiguration>(ConfigKey.Perf_DeviceConfig) is { IsOverrideEnabled: true } published)
            model.DevicePerformanceConfiguration = published;
        Log.Info($"{LogTag}:Device performance settings initialised");
    }

    public override void BindView(PerformanceManager view)
    {
        base.BindView(view);
        RefreshGraphicState();
    }

    public void RefreshGraphicState()
    {
        var configuration = Model.DevicePerformanceConfiguration;
        App.FramesPerSecond = LocalSettingsManager.Instance is { Performance.IsBatterySaverEnabled: true }
            ? configuration.FPSforBatterySaver
            : configuration.FPSforNormal;
        Log.Info($"{LogTag}:targetFrameRate:{App.FramesPerSecond}");
    }

    /// <summary>The stored preference counts, which is changed before the event is raised.</summary>
    public void OnBatterySaverSettingChanged(BatterySaverSettingsEvent evt) => RefreshGraphicState();
}
