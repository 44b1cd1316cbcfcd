namespace Nimbara.UI.News;

public sealed class NewsConfig : JsonConfigObject
{
    public List<NewsItem> News { get; set; } = [];
}
