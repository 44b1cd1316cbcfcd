namespace Drennic.Cloud;

/// <summary>Reaches the player's device from outside.</summary>
public interface ICloudMessaging
{
    /// <summary>The device is reached with another token from now on.</summary>
    event Action<string>? TokenReceived;
}
