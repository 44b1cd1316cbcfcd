namespace Drennic.Social;

/// <summary>Tells the social network that the game is played.</summary>
public sealed class SocialManager : Component
{
    private const string LogTag = "<color=#4267B2>[SocialManager] </color>";

    public bool isInitialized { get; private set; }

    public ISocialNetwork Network { get; init; } = new LocalSocialNetwork();

    public void Initialize()
    {
        if (!ConfigService.Read<bool>(ConfigKey.EnableSocial))
        {
            Log.Info(LogTag + "Social is not enabled");
            isInitialized = false;
        }
        else if (Network.IsStarted)
        {
            Activate();
        }
        else
        {
            Network.Start(Activate);
        }
    }

    private void Activate()
    {
        Network.ReportActivation();
        Log.Info(LogTag + "Social initialized");
        isInitialized = true;
    }
}
