namespace Nimbara.UI.News;

/// <summary>Which news this device has shown.</summary>
public sealed class LocalNewsSettings : ILocalSetting<V1.LocalSettings>
{
    /// <summary>When each was last seen, in UTC, by its id.</summary>
    public Dictionary<string, DateTime?> NewsState { get; } = [];

    /// <summary>Adds and updates entries, but never removes any.</summary>
    public bool Save(V1.LocalSettings state)
    {
        var changed = false;
        foreach (var (id, lastViewed) in NewsState)
        {
            if (state.NewsStories.Find(story => story.Id == id) is not { } story)
                state.NewsStories.Add(new() { Id = id, LastViewed = lastViewed });
            else if (story.LastViewed != lastViewed)
                story.LastViewed = lastViewed;
            else
                continue;
            changed = true;
        }

        return changed;
    }

    public void Load(V1.LocalSettings state)
    {
        NewsState.Clear();
        foreach (var story in state.NewsStories)
        {
            if (!NewsState.TryAdd(story.Id, story.LastViewed))
            {
                Log.Warning("<color=yellow>[NewsManager]</color> Duplicate key in viewed news state");
                NewsState[story.Id] = story.LastViewed;
            }
        }
    }
}
