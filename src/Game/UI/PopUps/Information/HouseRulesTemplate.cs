namespace Nimbara.UI.PopUps;

/// <summary>A sheet for the terms of service and the privacy policy. It lies over the screen from which they are read.</summary>
public static class HouseRulesTemplate
{
    /// <returns>Stands on the sheet, which is out of sight until the reader is told what to show.</returns>
    public static PrivacyAndToSPopup Build()
    {
        var rules = new DocumentSheet("icons/info", "");
        var frame = new PopupFrame(rules.Sheet) { Active = false };
        return frame.Add(new PrivacyAndToSPopup
        {
            MarkdownAdapter = rules.Adapter, PopupDisplay = frame.Display, LoadingElipsis = rules.Dots, BlurEffect = frame.Blur,
        });
    }
}
