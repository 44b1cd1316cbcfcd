namespace Nimbara.AR;

/// <summary>Brings what was published to the search for the sky, and lets the radar go on while the player looks up.</summary>
public sealed class ARConfigManager(SkyOcclusionManager skyOcclusionManager, DynamicEnvironmentView environment) : Component
{
    private RadarPingConfig radarPingConfig = new();
    private float currentPulseTimer;

    protected override void OnStarted()
    {
        skyOcclusionManager.Settings.Calibration = ConfigService.Read<AutoCalibrationSettings>(ConfigKey.AR_AutoCalSettings);
        radarPingConfig = ConfigService.Read<RadarPingConfig>(ConfigKey.Map_RadarPingConfig);
    }

    /// <summary>A low sun paints the sky in colours that no day has.</summary>
    protected override void OnEnabled()
    {
        var isSunLow = environment.CurrentTimeOfDay is TimeOfDay.Dawn or TimeOfDay.Dusk;
        var profile = skyOcclusionManager.OcclusionProfiles.FirstOrDefault(profile => profile.ID == "Sunset" == isSunLow);
        if (profile is not null && profile != skyOcclusionManager.CurrentOcclusionProfile)
            skyOcclusionManager.SetSkyOcclusionProfile(profile);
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
