namespace Nimbara.UI.News;

/// <summary>Picture and text are downloaded, and can arrive in any order.</summary>
public sealed class NewsPopupView : View
{
    public required Picture NewsImage { get; init; }

    /// <summary>Makes the picture as wide as the pop-up, and keeps its proportions.</summary>
    public required ImageNativeAspectWidthFitterUtil NewsImageFitter { get; init; }

    public required MarkdownAdapter Markdown { get; init; }

    public required Label OptionalText { get; init; }

    /// <summary>Replaces a missing picture.</summary>
    public required SceneObject NoImage { get; init; }

    public required SceneObject LoadingImage { get; init; }

    public required SceneObject LoadingNews { get; init; }

    public void ShowImage(Sprite? picture, bool isLoading)
    {
        LoadingImage.Active = isLoading;
        NoImage.Active = !isLoading && picture is null;
        // The room for it stays.
        NewsImage.Enabled = picture is not null;
        NewsImage.Sprite = picture;
        if (picture is not null)
            NewsImageFitter.SetNativeSizeAndScaleToFitWidth();
    }

    public void ShowNews(string source, bool isLoading)
    {
        LoadingNews.Active = isLoading;
        Markdown.Owner.Active = !isLoading;
        Markdown.Source = source;
        Markdown.RenderText();
    }
}
