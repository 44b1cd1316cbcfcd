namespace Drennic.Cloud;

/// <summary>Reaches the player's device from outside.</summary>
public interface ICloudMessaging
{
    /// <summary>The device has a new token, under which it can be reached.</summary>
    event Action<string>? TokenReceived;
}
