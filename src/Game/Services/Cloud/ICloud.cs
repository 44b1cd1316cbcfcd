namespace Drennic.Cloud;

public enum CloudStatus
{
    Available,
    ComponentMissing,
    ComponentOutdated,
    PermissionMissing,
}

/// <summary>
/// A back end that keeps what outlives the device. Every call returns at once; its answer comes in a later frame.
/// </summary>
public interface ICloud
{
    /// <summary>Looks whether the device has what the back end needs, and mends what it can.</summary>
    Task<CloudStatus> CheckComponents();

    ICloudApp App { get; }
}

/// <summary>The game's own place in the back end.</summary>
public interface ICloudApp
{
    IRemoteConfig RemoteConfig { get; }
}
