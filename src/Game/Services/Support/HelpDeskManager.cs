namespace Nimbara.HelpDesk;

/// <summary>The way to the customer support: its questions with answers, and a talk.</summary>
public sealed class HelpDeskManager : Component
{
    private const string LogTag = "<color=yellow>[HelpDeskManager]</color>";

    private readonly Subscriptions subscriptions = new();
    private HelpDeskService? helpDeskX;

    /// <summary>Whether the support is switched on.</summary>
    public static bool ENABLED { get; internal set; }

    public bool Initialize()
    {
        var config = ConfigService.Read<HelpDeskConfig>(ConfigKey.HelpDesk_Config);
        if (!config.EnableHelpDesk)
        {
            Log.Warning($"{LogTag} HelpDesk is disabled.");
            return false;
        }

        try
        {
            helpDeskX = new HelpDeskService();
            helpDeskX.Install(config.GetHelpDeskAppId(), config.HelpDeskDomain, new() { ["enableLogging"] = true });
        }
        catch (Exception exception)
        {
            Log.Error($"{LogTag} HelpDesk error.\n{exception.Message}");
            helpDeskX = null;
            return false;
        }

        subscriptions.Add<OpenHelpDeskFAQEvent>(_ => helpDeskX.ShowFAQs());
        subscriptions.Add<OpenHelpDeskChatEvent>(_ => helpDeskX.ShowConversation());
        ENABLED = true;
        Log.Info($"{LogTag} HelpDesk initialized.");
        return true;
    }

    protected override void OnDestroyed() => subscriptions.End();
}
