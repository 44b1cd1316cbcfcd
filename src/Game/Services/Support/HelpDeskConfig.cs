namespace Nimbara.HelpDesk;

public sealed class HelpDeskConfig : JsonConfigObject
{
    public bool EnableHelpDesk { get; set; }
    public string HelpDeskDomain { get; set; } = "";
    public string HelpDeskAppId_iOS { get; set; } = "";

    /// <summary>Published values spell the name like this.</summary>
    public string HelpshipftAppId_Android { get; set; } = "";

    public string GetHelpDeskAppId() => HelpshipftAppId_Android;
}
