namespace Nimbara.Creatures;

/// <summary>How one creature in the sky feels today.</summary>
public sealed class CreatureWellnessState
{
    public CreatureGUID CreatureGUID { get; set; }

    /// <summary>In UTC: when this was last written.</summary>
    public DateTime TimeHealed { get; set; }

    /// <summary>The creature's own record, not a copy.</summary>
    public CreatureHealth? CreatureHealth { get; set; }

    /// <summary>Whether this still holds: health is drawn anew every day, also after the clock was ahead.</summary>
    public bool IsOfToday => TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(TimeHealed, DateTimeKind.Utc), Clock.Zone).Date == Clock.Now.Date;
}
