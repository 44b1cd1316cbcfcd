namespace Drennic.Cloud;

/// <summary>Whether the device has what the back end needs.</summary>
public enum CloudStatus
{
    Available,
    ComponentMissing,
    ComponentOutdated,
    PermissionMissing,
}

/// <summary>
/// The back end that keeps what outlives the device. Every call returns at once and is answered in a later frame.
/// </summary>
public interface ICloud
{
    /// <summary>Checks the device, and repairs what it can.</summary>
    Task<CloudStatus> CheckComponents();

    /// <summary>Whether crashes and errors are reported to the game's makers.</summary>
    bool CollectsCrashReports { get; set; }

    /// <summary>The game's own place in the back end.</summary>
    ICloudApp App { get; }
}

public interface ICloudApp
{
    ICloudAuth Auth { get; }

    ICloudDocuments Documents { get; }

    IRemoteConfig RemoteConfig { get; }

    ICloudFunctions Functions { get; }

    ICloudAnalytics Analytics { get; }

    ICloudMessaging Messaging { get; }

    ICrashReports CrashReports { get; }
}
