namespace Nimbara.Config;

/// <summary>
/// What can be tuned without a new release, by its remote name. Types and defaults are in <see cref="ConfigService"/>.
/// </summary>
public enum ConfigKey
{
    /// <summary>The lowest version that may play.</summary>
    VersionMin = 0,
    VersionPublished = 1,
    ReleaseNotesUrl = 2,
    IsDebugEnabled = 3,

    /// <summary>The longest video, in seconds.</summary>
    VideoRecordingDuration = 4,
    EnableScreenRecording = 5,
    EnableARScreenshotFeature = 6,
    TermsOfServiceUrl = 7,
    PrivacyPolicyUrl = 8,
    EnableSocial = 9,
    EnableAttribution = 10,
    IntroVideoUrl = 11,
    AR_AutoCalSettings = 12,
    AR_TrackingConfig = 13,
    Creature_SpawnConfig = 14,
    Creature_InitialState = 15,
    Creature_SicknessConfig = 16,
    ShowARIntro = 17,
    Map_CameraInputConfig = 18,
    Map_RadarPingConfig = 19,
    Map_SpoofedLocations = 20,
    Map_EnableTethers = 21,
    Tether_RemoteDeployCost = 22,

    /// <summary>In metres.</summary>
    Tether_MaxDeployDistance = 23,
    Tether_TutorialSkipCost = 24,
    Map_S2CellsDistanceToDespawnPlayableLocations = 25,
    ShopConfigUrl = 26,
    ShopConfigUrl_Dev = 27,
    GemsPerHundredEnergy = 29,
    LTOConfigUrl = 31,
    Ad_Config = 32,

    /// <summary>The mission from which ads are offered.</summary>
    Ad_PlacementThreshold = 33,

    /// <summary>The table of experience needed for each level.</summary>
    XPGapTableURL = 34,
    Merge_Config = 35,
    Merge_UseMelodicSFX = 36,
    EndGameDialogConfig = 37,
    EnableLeaderboard = 38,
    Not_EnergyReplenishEnabled = 39,

    /// <summary>No notification for a shorter wait. The same goes for the other ones below.</summary>
    Not_EnergyReplenishMinimumTimeSpan = 40,
    Not_EnergyReplenishTitleText = 41,
    Not_EnergyReplenishBodyText = 42,
    Not_GeneratorReplenishEnabled = 43,
    Not_GeneratorReplenishMinimumTimeSpan = 44,
    Not_GeneratorReplenishTitleText = 45,
    Not_GeneratorReplenishBodyText = 46,
    Not_ChestReadyEnabled = 47,
    Not_ChestReadyMinimumTimeSpan = 48,
    Not_ChestReadyTitleText = 49,
    Not_ChestReadyBodyText = 50,
    Not_FirstLaunchEnabled = 51,
    Not_FirstLaunchTimespan = 52,
    Not_FirstLaunchTitleText = 53,
    Not_FirstLaunchBodyText = 54,
    News_Config = 55,
    Perf_DeviceConfig = 56,
    CreatureResearchConfig = 57,

    /// <summary>Seconds after which the tutorial checks whether the player is stuck.</summary>
    Tutorial_SoftlockThreshold = 58,

    /// <summary>Missions whose end asks for the player's opinion.</summary>
    Mission_FeedbackPoints = 59,
    ShowNimbaraMessengerNextButton = 60,

    /// <summary>The mission from which secondary objectives start.</summary>
    SecondaryObjective_PlacementThreshold = 61,
    HelpDesk_Config = 62,
    Drone_Config = 63,
    CreatureWellnessConfig = 64,
}
