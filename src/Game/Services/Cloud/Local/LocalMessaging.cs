namespace Drennic.Cloud;

/// <summary>Gives each new listener the token of this device.</summary>
public sealed class LocalMessaging : ICloudMessaging
{
    private readonly string token = Guid.NewGuid().ToString("N");

    public event Action<string>? TokenReceived
    {
        add => LocalCloud.Answer(() =>
        {
            value?.Invoke(token);
            return true;
        });
        remove { }
    }
}
