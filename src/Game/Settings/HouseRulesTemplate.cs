namespace Nimbara.UI.PopUps;

/// <summary>A sheet for the terms of service and the privacy policy. It lies over the screen from which they are read.</summary>
public sealed class HouseRulesTemplate : PopupFrame
{
    public HouseRulesTemplate()
    {
        var rules = new DocumentSheet("icons/info", "");
        Show(rules.Sheet);
        Active = false;
        Components.Add(new BackKey(Display.CloseClicked));
        Reader = Add(new PrivacyAndToSPopup
        {
            MarkdownAdapter = rules.Adapter, PopupDisplay = Display, LoadingElipsis = rules.Dots, BlurEffect = Blur,
        });
    }

    /// <summary>Brings the sheet into sight when it is told what to show.</summary>
    public PrivacyAndToSPopup Reader { get; }
}
