namespace Nimbara.UI.Dex;

/// <summary>
/// Keeps the field guide: an entry for each species, the levels whose rewards wait there, and the player's photos. It is
/// rebuilt with every save of what the player knows.
/// </summary>
public sealed partial class DexController : Controller<DexModel, DexView>
{
    private const string PopupId = "dex popup";

    private readonly Subscriptions subscriptions = new();
    private readonly OrderedDictionary<string, DexEntry> entryDict = [];
    private readonly OrderedDictionary<string, ScreenshotMetadata> fieldGuidePhotoData = [];

    /// <summary>The entries that the player has opened since the program started.</summary>
    private readonly HashSet<string> seenEntries = [];

    /// <summary>The entry that the guide opens at next time.</summary>
    private DexEntry? lastEntry;

    private static CreaturesState? CreaturesState => GameStateManager.Instance?.CreaturesState;

    public void Bind()
    {
        seenEntries.Clear();
        BuildEntries();
        BuildPhotos();
        if (CreaturesState is { } state)
            state.OnSave += RefreshDexEntries;
        subscriptions.Add<PopupOpenDexEvent>(OnOpen);
        subscriptions.Add<MapCreatureInfoActionEvent>(OnOpenEntry);
        subscriptions.Add<DexSetEntryAsNewEvent>(e => SetSeen(e.EntryKey, isSeen: false));
        subscriptions.Add<DexSetEntryAsSeenEvent>(e => SetSeen(e.EntryKey, isSeen: true));
        subscriptions.Add<CreatureLevelUpEvent>(OnLevelUp);
        subscriptions.Add<DexClaimLevelUpEvent>(OnClaim);
        subscriptions.Add<DexGetCreatureRewardForNextLevelEvent>(OnGetRewardForNextLevel);
        subscriptions.Add<ARScreenCapturedEvent>(e => fieldGuidePhotoData.TryAdd(Path.GetFileName(e.ScreenCapturePath), e.Screenshotmetadata));
        subscriptions.Add<PhotoDeletedEvent>(OnPhotoDeleted);
    }

    public void UnBind()
    {
        subscriptions.End();
        if (CreaturesState is { } state)
            state.OnSave -= RefreshDexEntries;
        PhotoFolder.Forget();
    }

    /// <summary>The field guide was opened.</summary>
    public override void BindView(DexView view)
    {
        view.Configure(Model, entryDict, fieldGuidePhotoData, lastEntry?.EntryKey ?? "");
        base.BindView(view);
    }

    private void RefreshDexEntries()
    {
        BuildEntries();
        BuildPhotos();
        if (!View.Exists())
            return;
        lastEntry = View.CurrentEntry;
        View.Configure(Model, entryDict, fieldGuidePhotoData, lastEntry?.EntryKey ?? "");
    }

    private void BuildEntries()
    {
        entryDict.Clear();
        var waiting = 0;
        // Sorts a copy: others rely on the order of the list.
        foreach (var creature in Model.CreatureModelCollection.List.Where(static creature => creature.Enabled).OrderByDescending(Knowledge))
        {
            var entry = new DexEntry(creature);
            var queue = QueueOf(creature.CreatureID);
            entry.IsNewEntry = !seenEntries.Contains(entry.EntryKey);
            entry.HasLevelUpToClaim = queue.Count > 0;
            waiting += queue.Count;
            entryDict.Add(entry.EntryKey, entry);
        }

        EventManager.TriggerEvent(new CoreShowNotificationBadgeEvent(ButtonType.JOURNAL, waiting));

        static int Knowledge(CreatureModel creature) => CreaturesState?.Creatures.GetValueOrDefault(creature.CreatureID) is { } known ? (int)known.VisibilityState : -99;
    }

    private void BuildPhotos()
    {
        var known = fieldGuidePhotoData.ToDictionary();
        fieldGuidePhotoData.Clear();
        foreach (var name in PhotoFolder.List())
            fieldGuidePhotoData.Add(name, known.GetValueOrDefault(name) ?? PhotoFolder.ReadMetadata(name));
    }

    private void SetSeen(string key, bool isSeen)
    {
        if (isSeen)
            seenEntries.Add(key);
        else
            seenEntries.Remove(key);
        if (entryDict.TryGetValue(key, out var entry))
            entry.IsNewEntry = !isSeen;
    }

    private void OnOpen(PopupOpenDexEvent e)
    {
        // The player may have added or removed files in the folder.
        BuildPhotos();
        EventManager.TriggerEvent(new PopupShowEvent<DexController>(
            PopupTemplateType.DexPopup, id: PopupId, closeCallback: OnClosed, closeOnModalTap: false, popupData: new PopupData<DexController>(this)));
    }

    private void OnClosed()
    {
        lastEntry = null;
        PhotoFolder.Forget();
        EventManager.TriggerEvent(new DexClosedEvent());
    }

    private void OnOpenEntry(MapCreatureInfoActionEvent e)
    {
        var key = e.CreatureType.ToString();
        if (!entryDict.TryGetValue(key, out lastEntry))
        {
            Log.Warning($"Tried to open Dex page with key {key}. No such key exists!");
            return;
        }

        EventManager.TriggerEvent(new PopupOpenDexEvent());
    }

    private void OnPhotoDeleted(PhotoDeletedEvent e)
    {
        fieldGuidePhotoData.Remove(e.PhotoEntryView.PhotoName);
        RefreshDexEntries();
    }
}
