namespace Nimbara.UI.PopUps;

public sealed class ReleaseNotesTemplate : PopupFrame
{
    public ReleaseNotesTemplate()
    {
        var document = new DocumentSheet("icons/journal", "What is new");
        Show(document.Sheet);
        Components.Add(new ReleaseNotesPopup { MarkdownAdapter = document.Adapter, LoadingElipsis = document.Dots });
    }
}
