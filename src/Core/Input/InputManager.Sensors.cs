namespace Trelvane.Core;

public sealed partial class InputManager
{
    private const float LocationAccuracy = 10;
    private const float LocationDistance = 10;

    private static readonly Quaternion quarterTurnAboutX = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
    private static readonly Quaternion quarterTurnAboutZ = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);

    private float renderModeDelayRemaining;
    private float deviceSettleTimeRemaining;

    /// <summary>Longitude and latitude in degrees.</summary>
    public static Vector2 CurrentGpsPosition { get; set; } = new(-123.01546f, 49.28579f);

    /// <summary>Degrees clockwise from true north.</summary>
    public static float CompassDirection { get; set; }

    /// <summary>The phone's orientation in the world; all zero until it is known.</summary>
    public static Quaternion GyroOrientation { get; set; }

    public static Vector3 DeviceFacingDirection
    {
        get
        {
            // As long as the orientation is unknown, the matrix is the identity.
            var turned = Matrix4x4.CreateFromQuaternion(GyroOrientation);
            return new Vector3(turned.M31, turned.M32, turned.M33);
        }
    }

    public static bool IsFacingUp => DeviceFacingDirection.Y > 0;

    public static bool LocationActive => Device.Location.Status == LocationStatus.Running;

    /// <summary>Whether the phone rotates faster than a still hand would, see <see cref="InputSettings.MaxGyroRotationMagnitude"/>.</summary>
    public static bool IsDeviceInMotion() => InputSettings is { } settings
        && Vector3.Abs(Device.Gyroscope.RotationRate) is var rate
        && Math.Max(rate.X, Math.Max(rate.Y, rate.Z)) > settings.MaxGyroRotationMagnitude;

    /// <summary>Fails without permission or while location services are off, and is called again when that changes.</summary>
    private static void StartLocation() => Device.Location.Start(LocationAccuracy, LocationDistance);

    private static void ReadLocation()
    {
        if (InputSettings is not { } settings)
            return;
        if (settings.OverrideLocation)
        {
            MoveTo(settings.LocationOverride);
        }
        else if (Device.Location.IsSwitchedOn)
        {
            if (LocationActive)
                MoveTo(new Vector2((float)Device.Location.LastFix.Longitude, (float)Device.Location.LastFix.Latitude));
            else if (Device.Location.Status == LocationStatus.Failed)
                StartLocation();
        }
    }

    private static void MoveTo(Vector2 position)
    {
        if (position == CurrentGpsPosition)
            return;
        CurrentGpsPosition = position;
        EventManager.TriggerEvent(new LocationUpdatedEvent(position));
    }

    private void ReadOrientation()
    {
        if (InputSettings is not { } settings)
            return;
        if (settings.OverrideCompass)
        {
            CompassDirection = settings.CompassOverrideDirection;
        }
        else if (Device.Location.IsSwitchedOn && LocationActive)
        {
            CompassDirection = Device.Location.Heading;
            GyroOrientation = quarterTurnAboutX * Device.Gyroscope.Attitude * quarterTurnAboutZ;
            if (settings.UseGyroToChangeRenderMode)
                FollowRaisedPhone(settings);
        }
    }

    /// <summary>When the phone has been still for a while, requests the camera view if it points above the horizon, else the map.</summary>
    private void FollowRaisedPhone(InputSettings settings)
    {
        if (renderModeDelayRemaining > 0)
        {
            renderModeDelayRemaining -= Clock.Delta;
        }
        else if (IsDeviceInMotion())
        {
            deviceSettleTimeRemaining = settings.DeviceSettleTime;
        }
        else if (deviceSettleTimeRemaining >= 0)
        {
            deviceSettleTimeRemaining -= Clock.Delta;
        }
        else if ((TrelvaneWorldManager.CurrentRenderMode, IsFacingUp) is (RenderMode.MAP, true) or (RenderMode.AR, false))
        {
            renderModeDelayRemaining = settings.RenderModeSwitchDelay;
            EventManager.TriggerEvent(new RequestRenderModeChangeEvent(
                IsFacingUp ? RenderMode.AR : RenderMode.MAP, RenderModeChangeSource.GYRO));
        }
    }
}
