namespace Nimbara.Performance;

public sealed class PerformanceManager : View
{
    private readonly PerformanceController performanceController = new();

    public PerformanceConfig PerformanceConfig { get; init; } = new();

    protected override void OnCreated()
    {
        performanceController.Initialize(PerformanceConfig);
        performanceController.BindView(this);
        EventManager.SubscribeEventListener<BatterySaverSettingsEvent>(performanceController.OnBatterySaverSettingChanged);
    }

    protected override void OnDestroyed() =>
        EventManager.UnsubscribeEventListener<BatterySaverSettingsEvent>(performanceController.OnBatterySaverSettingChanged);
}
