namespace Nimbara.AR;

/// <summary>Brings what was published to the search for the sky, and lets the radar go on while the player looks up.</summary>
public sealed class ARConfigManager(SkyOcclusionManager skyOcclusionManager) : Component
{
    private RadarPingConfig radarPingConfig = new();
    private float currentPulseTimer;

    protected override void OnStarted()
    {
        skyOcclusionManager.Settings.Calibration = ConfigService.Read<AutoCalibrationSettings>(ConfigKey.AR_AutoCalSettings);
        radarPingConfig = ConfigService.Read<RadarPingConfig>(ConfigKey.Map_RadarPingConfig);
    }

    /// <summary>One pulse in a frame at most.</summary>
    protected override void OnUpdate()
    {
        currentPulseTimer += Clock.Delta;
        if (currentPulseTimer <= radarPingConfig.PulseRate)
            return;
        currentPulseTimer -= radarPingConfig.PulseRate;
        EventManager.TriggerEvent(new MapPassiveRadarPingEvent(radarPingConfig.PulseWaveFrontSpeed));
    }
}
