namespace Nimbara.UI.Dex;

/// <summary>The field guide.</summary>
public abstract class DexEvent : CatalogueEvent;

/// <summary>The player looks at an entry.</summary>
public sealed class DexSetEntryAsSeenEvent(string entryKey) : DexEvent
{
    public string EntryKey { get; } = entryKey;
}

/// <summary>Marks an entry as one that the player has not looked at.</summary>
public sealed class DexSetEntryAsNewEvent(string entryKey) : DexEvent
{
    public string EntryKey { get; } = entryKey;
}

/// <summary>Claims the lowest level that waits in an entry.</summary>
public sealed class DexClaimLevelUpEvent(string entryKey) : DexEvent
{
    public string EntryKey { get; } = entryKey;
}

/// <summary>The pages of an entry are shown.</summary>
public sealed class DexEntryOpenedEvent(string entryKey) : DexEvent
{
    public string EntryKey { get; } = entryKey;
}

/// <summary>The field guide was closed.</summary>
public sealed class DexClosedEvent : DexEvent;

/// <summary>
/// Asks for the rewards of a species' next level. The callback is called at once, or never if there is no next level.
/// </summary>
public sealed class DexGetCreatureRewardForNextLevelEvent(CreatureType creatureType, Action<CreatureResearchReward> callback) : DexEvent
{
    public CreatureType CreatureType { get; } = creatureType;
    public Action<CreatureResearchReward> Callback { get; } = callback;
}

/// <summary>The player has deleted a photo. Its files are gone.</summary>
public sealed class PhotoDeletedEvent(FieldGuidePhotoEntryView photoEntryView) : DexEvent
{
    public FieldGuidePhotoEntryView PhotoEntryView { get; } = photoEntryView;
}

/// <summary>Goes from one photo back to all of them.</summary>
public sealed class ClosePhotoPreviewEvent : DexEvent;
