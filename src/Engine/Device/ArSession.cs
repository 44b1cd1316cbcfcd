using System.Numerics;

namespace Nimbara.Engine;

/// <summary>How well the phone knows where it is in the room.</summary>
public enum ArTracking
{
    None,
    Limited,
    Tracking,
}

/// <summary>Why it does not know.</summary>
public enum ArTrackingLoss
{
    None,
    Initializing,
}

/// <summary>Follows the camera's picture to tell how the phone moves. The simulated phone needs a moment to find its bearings.</summary>
public sealed class ArSession : Component
{
    private const double TimeToInitialize = 1;

    private double runsSince;
    private float startYaw;

    public ArTracking State => !IsRunning ? ArTracking.None : IsInitializing ? ArTracking.Limited : ArTracking.Tracking;

    public ArTrackingLoss Loss => IsRunning && IsInitializing ? ArTrackingLoss.Initializing : ArTrackingLoss.None;

    /// <summary>How the phone is turned in the session's own space, which begins with whatever way it looked then: pitch, yaw and roll.</summary>
    public Vector3 AnglesOf(CameraImage image) => new(image.Pitch, image.Yaw - startYaw, 0);

    private bool IsInitializing => Clock.RealTime - runsSince < TimeToInitialize;

    protected override void OnEnabled() => (runsSince, startYaw) = (Clock.RealTime, Device.Gyroscope.Yaw);
}
