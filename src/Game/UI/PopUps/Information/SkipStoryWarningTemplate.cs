namespace Nimbara.UI.PopUps;

public static class SkipStoryWarningTemplate
{
    public static Element Build()
    {
        var quiet = new ToggleRow("Do not ask again");
        var skip = new PushButton("Skip it");
        var warning = new SkipStoryWarningPopup { Toggle = quiet.Toggle };
        return new PopupFrame(new DialogCard("characters/penny_worried", "Skip this part?", "They have been looking forward to telling you.") { Children = { quiet, skip } }, skip)
        {
            Components = { warning },
            CloseButton = { Clicked = { warning.OnCloseButtonClicked } },
        };
    }
}
