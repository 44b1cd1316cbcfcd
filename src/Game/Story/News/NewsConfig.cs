namespace Nimbara.UI.News;

public sealed class NewsConfig : JsonConfigObject
{
    /// <summary>A published null is no news, too.</summary>
    public List<NewsItem> News { get; set => field = value ?? []; } = [];
}
