using System.Text.Json;
using System.Text.Json.Serialization;

namespace Nimbara.UI.News;

public sealed class NewsConfig : JsonConfigObject
{
    /// <summary>A published null means no news.</summary>
    [JsonConverter(typeof(NewsListConverter))]
    public List<NewsItem> News { get; set => field = value ?? []; } = [];

    /// <summary>Leaves out what cannot be read, so that a typing error in one item does not hide all others.</summary>
    private sealed class NewsListConverter : JsonConverter<List<NewsItem>>
    {
        public override List<NewsItem> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType is not JsonTokenType.StartArray)
                throw new JsonException("The news are not a list.");
            List<NewsItem> news = [];
            foreach (var item in JsonElement.ParseValue(ref reader).EnumerateArray())
            {
                try
                {
                    if (item.Deserialize<NewsItem>(options) is { } readable)
                        news.Add(readable);
                }
                catch (JsonException exception)
                {
                    Log.Warning($"{NewsManager.LOG_TAG} A news story cannot be read, so it is left out: {exception.Message}");
                }
            }

            return news;
        }

        public override void Write(Utf8JsonWriter writer, List<NewsItem> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize<IEnumerable<NewsItem>>(writer, value, options);
    }
}
