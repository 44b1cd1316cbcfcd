namespace Nimbara.UI.PopUps;

public sealed class SkipStoryWarningTemplate : PopupFrame
{
    public SkipStoryWarningTemplate()
    {
        var quiet = new ToggleRow("Don’t ask again");
        var skip = new PushButton("Skip it");
        var warning = new SkipStoryWarningPopup { Toggle = quiet.Toggle };
        Show(new DialogCard("characters/penny_worried", "Skip this part?", "They have been looking forward to telling you.") { Children = { quiet, skip } }, skip);
        Components.Add(warning);
        Display.Declined.Add(warning.OnCloseButtonClicked);
    }
}
