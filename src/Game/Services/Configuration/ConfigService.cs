using static Nimbara.Config.ConfigKey;

namespace Nimbara.Config;

/// <summary>The game's configuration: the type and the compiled default of every <see cref="ConfigKey"/>.</summary>
public sealed class ConfigService : RemoteConfigService<ConfigKey>
{
    private static readonly ConfigService compiled = new();

    public ConfigService()
    {
        RegisterConfigValue(VersionMin, "0.0");
        RegisterConfigValue(VersionPublished, "0.0");
        RegisterConfigValue(ReleaseNotesUrl, "");
        RegisterConfigValue(IsDebugEnabled, true);
        RegisterConfigValue(VideoRecordingDuration, 15f);
        RegisterConfigValue(EnableScreenRecording, false);
        RegisterConfigValue(EnableARScreenshotFeature, false);
        RegisterConfigValue(TermsOfServiceUrl, "");
        RegisterConfigValue(PrivacyPolicyUrl, "");
        RegisterConfigValue(EnableSocial, true);
        RegisterConfigValue(EnableAttribution, true);
        RegisterConfigValue(IntroVideoUrl, "");
        RegisterConfigValue(AR_AutoCalSettings, new AutoCalibrationSettings());
        RegisterConfigValue(AR_TrackingConfig, new ARTrackingConfig());
        RegisterConfigValue(Creature_SpawnConfig, new CreaturePathSpawnConfig());
        RegisterConfigValue(Creature_InitialState, new InitialCreatureStateCollection());
        RegisterConfigValue(Creature_SicknessConfig, new SicknessConfig());
        RegisterConfigValue(ShowARIntro, true);
        RegisterConfigValue(Map_CameraInputConfig, new MapCameraInputConfig());
        RegisterConfigValue(Map_RadarPingConfig, new RadarPingConfig());
        RegisterConfigValue(Map_SpoofedLocations, new SpoofedLocationCollection());
        RegisterConfigValue(Map_EnableTethers, false);
        RegisterConfigValue(Tether_RemoteDeployCost, 5);
        RegisterConfigValue(Tether_MaxDeployDistance, 500);
        RegisterConfigValue(Tether_TutorialSkipCost, 5);
        RegisterConfigValue(Map_S2CellsDistanceToDespawnPlayableLocations, 2);
        RegisterConfigValue(ShopConfigUrl, "");
        RegisterConfigValue(ShopConfigUrl_Dev, "");
        RegisterConfigValue(GemsPerHundredEnergy, 10);
        RegisterConfigValue(LTOConfigUrl, "");
        RegisterConfigValue(Ad_Config, new AdConfig());
        RegisterConfigValue(Ad_PlacementThreshold, "C001_M01");
        RegisterConfigValue(XPGapTableURL, "");
        RegisterConfigValue(Merge_Config, new MergeGameConfig());
        RegisterConfigValue(Merge_UseMelodicSFX, true);
        RegisterConfigValue(EndGameDialogConfig, "");
        RegisterConfigValue(EnableLeaderboard, false);
        RegisterConfigValue(Not_EnergyReplenishEnabled, true);
        RegisterConfigValue(Not_EnergyReplenishMinimumTimeSpan, TimeSpan.FromMinutes(30));
        RegisterConfigValue(Not_EnergyReplenishTitleText, "Energy replenished!");
        RegisterConfigValue(Not_EnergyReplenishBodyText, "Energy is fully charged and ready!");
        RegisterConfigValue(Not_GeneratorReplenishEnabled, true);
        RegisterConfigValue(Not_GeneratorReplenishMinimumTimeSpan, TimeSpan.FromMinutes(30));
        RegisterConfigValue(Not_GeneratorReplenishTitleText, "All generators replenished!");
        RegisterConfigValue(Not_GeneratorReplenishBodyText, "Ready to produce!");
        RegisterConfigValue(Not_ChestReadyEnabled, true);
        RegisterConfigValue(Not_ChestReadyMinimumTimeSpan, TimeSpan.FromMinutes(30));
        RegisterConfigValue(Not_ChestReadyTitleText, "Chest is ready!");
        RegisterConfigValue(Not_ChestReadyBodyText, "Open it up and see what's inside!");
        RegisterConfigValue(Not_FirstLaunchEnabled, true);
        RegisterConfigValue(Not_FirstLaunchTimespan, TimeSpan.FromDays(1));
        RegisterConfigValue(Not_FirstLaunchTitleText, "Sky creatures detected nearby!");
        RegisterConfigValue(Not_FirstLaunchBodyText, "Jump back into the adventure!");
        RegisterConfigValue(News_Config, new NewsConfig());
        RegisterConfigValue(Perf_DeviceConfig, new DevicePerformanceConfiguration());
        RegisterConfigValue(ConfigKey.CreatureResearchConfig, new CreatureResearch.CreatureResearchConfig());
        RegisterConfigValue(Tutorial_SoftlockThreshold, 30);
        RegisterConfigValue(Mission_FeedbackPoints, new List<string>());
        RegisterConfigValue(ShowNimbaraMessengerNextButton, true);
        RegisterConfigValue(SecondaryObjective_PlacementThreshold, "C001_M01");
        RegisterConfigValue(HelpDesk_Config, new HelpDeskConfig());
        RegisterConfigValue(Drone_Config, new DroneConfig());
        RegisterConfigValue(ConfigKey.CreatureWellnessConfig, new CreatureWellness.CreatureWellnessConfig());
    }

    /// <summary>The value as it stands now; the compiled default also where no service runs.</summary>
    public static T Read<T>(ConfigKey key) => Instance is { } service ? service.Get<T>(key) : compiled.DefaultOf<T>(key);
}
