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

    /// <summary>How the phone is held, in the world's axes; all zero until it is known.</summary>
    public static Quaternion GyroOrientation { get; set; }

    public static Vector3 DeviceFacingDirection
    {
        get
        {
            // The matrix turns nothing while the orientation is not known.
            var turned = Matrix4x4.CreateFromQuaternion(GyroOrientation);
            return new Vector3(turned.M31, turned.M32, turned.M33);
        }
    }

    public static bool IsFacingUp => DeviceFacingDirection.Y > 0;

    public static bool LocationActive => Device.Location.Status == LocationStatus.Running;

    /// <summary>Turned faster about any axis than the settings take for a still hand.</summary>
    public static bool IsDeviceInMotion() => InputSettings is { } settings
        && Vector3.Abs(Device.Gyroscope.RotationRate) is var rate
        && Math.Max(rate.X, Math.Max(rate.Y, rate.Z)) > settings.MaxGyroRotationMagnitude;

    /// <summary>Without the player's permission, or switched off, it fails, and is started again when it can work.</summary>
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

    /// <summary>Held still for long enough, the phone asks for the camera's view above the horizon and for the map below.</summary>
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
