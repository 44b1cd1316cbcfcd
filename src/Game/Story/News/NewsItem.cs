namespace Nimbara.UI.News;

/// <summary>What the button of a news item does.</summary>
public enum ActionOption
{
    CLOSE,
    URL,
    SHOP,
    MERGE,
    AR,
    MAP,
}

/// <summary>When a news item appears.</summary>
public enum PlacementOption
{
    OPEN,
    LEVEL,
    MISSION,
}

public sealed class NewsItem
{
    public bool Enabled { get; set; }
    public string? Id { get; set; }

    /// <summary>The item is not shown before this date. If the player last saw it before this date, it is shown again.</summary>
    public DateTime StartDateUtc { get; set => field = value.Kind is DateTimeKind.Local ? value.ToUniversalTime() : value; }
    public string? ImageUrl { get; set; }

    /// <summary>The markdown text of the body.</summary>
    public string? NewsUrl { get; set; }
    public string? OptionalText { get; set; }
    public string? ButtonText { get; set; }
    public ActionOption ActionOption { get; set; }
    public PlacementOption PlacementOption { get; set; }

    /// <summary>The player's level or the mission's id.</summary>
    public string? PlacementParameter { get; set; }
    public string? OnActionUrl { get; set; }
    public bool ShowOnce { get; set; } = true;
}
