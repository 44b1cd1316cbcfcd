namespace Nimbara.UI.PopUps;

public static class ReleaseNotesTemplate
{
    public static Element Build()
    {
        var document = new DocumentSheet("icons/journal", "What is new");
        return new PopupFrame(document.Sheet)
        {
            Components = { new ReleaseNotesPopup { MarkdownAdapter = document.Adapter, LoadingElipsis = document.Dots } },
        };
    }
}
