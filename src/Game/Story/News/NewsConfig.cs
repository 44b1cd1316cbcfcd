namespace Nimbara.UI.News;

public sealed class NewsConfig : JsonConfigObject
{
    /// <summary>A published null means no news.</summary>
    public List<NewsItem> News { get; set => field = value ?? []; } = [];
}
