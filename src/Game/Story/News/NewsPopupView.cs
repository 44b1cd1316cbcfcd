namespace Nimbara.UI.News;

/// <summary>Picture and text come from the web, in any order.</summary>
public sealed class NewsPopupView : View
{
    public required Picture NewsImage { get; init; }

    public required MarkdownAdapter Markdown { get; init; }

    public required Label OptionalText { get; init; }

    public required SceneObject LoadingImage { get; init; }

    public required SceneObject LoadingNews { get; init; }

    public void ShowImage(Sprite? picture, bool isLoading)
    {
        LoadingImage.Active = isLoading;
        NewsImage.Owner.Active = picture is not null;
        NewsImage.Sprite = picture;
    }

    public void ShowNews(string source, bool isLoading)
    {
        LoadingNews.Active = isLoading;
        Markdown.Owner.Active = !isLoading;
        Markdown.Source = source;
        Markdown.RenderText();
    }
}
