using System.Numerics;

namespace Nimbara.Engine;

/// <summary>How well the phone can track its own movement.</summary>
public enum ArTracking
{
    None,
    Limited,
    Tracking,
}

/// <summary>Why it cannot.</summary>
public enum ArTrackingLoss
{
    None,
    Initializing,
}

/// <summary>
/// Tracks the movement of the phone, and asks the player for the camera. The simulated one also takes a moment to
/// initialise.
/// </summary>
public sealed class ArSession : Component
{
    private const double TimeToInitialize = 1;

    private double runsSince;
    private float startYaw;

    public ArTracking State => !IsRunning ? ArTracking.None : IsInitializing ? ArTracking.Limited : ArTracking.Tracking;

    public ArTrackingLoss Loss => IsRunning && IsInitializing ? ArTrackingLoss.Initializing : ArTrackingLoss.None;

    /// <summary>Pitch, yaw and roll of the phone, relative to the direction in which it looked when the session began.</summary>
    public Vector3 AnglesOf(CameraImage image) => new(image.Pitch, image.Yaw - startYaw, 0);

    private bool IsInitializing => Clock.RealTime - runsSince < TimeToInitialize;

    protected override void OnEnabled()
    {
        (runsSince, startYaw) = (Clock.RealTime, Device.Gyroscope.Yaw);
        Device.Permissions.Request(Permissions.Camera, static _ => { });
    }
}
