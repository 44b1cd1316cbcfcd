namespace Nimbara.Tutorial;

/// <summary>A step of the merge board. It begins when the player is there.</summary>
public abstract class TutorialBoardComponent : TutorialComponent
{
    private readonly Subscriptions visits = new();
    private bool isOnBoard;
    private (ItemView From, ItemView To)? shownMerge;

    protected override bool CanBegin => isOnBoard;

    protected override void OnCreated()
    {
        isOnBoard = Scenes.Get<MergeGridView>() is not null;
        base.OnCreated();
        visits.Add<MergeGridViewEnabledEvent>(_ =>
        {
            isOnBoard = true;
            BeginIfEntered();
        });
        visits.Add<MergeViewDisabledEvent>(_ => isOnBoard = false);
    }

    protected override void OnDestroyed()
    {
        visits.End();
        base.OnDestroyed();
    }

    /// <summary>Asks the board to report its state.</summary>
    protected static void RefreshBoard() => EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));

    protected static void SaveBoard() => EventManager.TriggerEvent(new MergeSaveGridEvent(0));

    /// <summary>What lies on open tiles, column by column.</summary>
    protected static List<ItemController> ItemsOn(MergeGrid board) =>
        [.. board.Tiles.Cast<TileController>().Where(static tile => tile.IsDefault && !tile.IsEmpty).Select(static tile => tile.Item)];

    protected static List<ItemController> ItemsOnBoard()
    {
        List<ItemController> items = [];
        EventManager.TriggerEvent(new MergeGridInfoRequestEvent(board => items = ItemsOn(board)));
        return items;
    }

    protected static bool IsEmptyProducer(ItemController item) => item is { IsBubble: false, Model.IsProducer: true, HasProducedItems: false };

    /// <summary>What the board would merge this item with.</summary>
    protected static ItemController? FindMatchFor(ItemController item)
    {
        ItemController? match = null;
        EventManager.TriggerEvent(new MergeGridFindMatchingItemControllerEvent(item, found => match = found));
        return match;
    }

    /// <summary>Two producers that merge into one of this level. The first one can be moved.</summary>
    protected static (ItemController A, ItemController B)? FindProducersFor(int goalLevel)
    {
        foreach (var item in ItemsOnBoard())
        {
            if (item.Model is { IsProducer: true } model && model.Level + 1 == goalLevel && FindMatchFor(item) is { } match)
                return (item, match);
        }

        return null;
    }

    protected static bool IsChest(ItemController item) => item is { IsBubble: false, Model.IsChest: true };

    protected static float Energy => CurrencyManager.BalanceOf(CurrencyType.ENERGY);

    /// <summary>Whether the player has learned enough to be free to look round during a lesson.</summary>
    protected static bool IsExperienced => Lessons.Knows(TutorialSequenceID.MISSION_SEQUENCE);

    protected static Vector3 Above(ItemView item, float distance) => At(item.Owner, new Vector3(0, distance, 0));

    protected static void Darken(ItemView item, ItemView? partner = null, float scale = 1, bool isInvisible = false) =>
        Darken(item.Element, scale: scale, isInvisible: isInvisible, partner: partner?.Element);

    /// <summary>Speaks of two items that belong together, and hides neither.</summary>
    protected void SayAbove(ItemView one, ItemView other, float distance) =>
        Say(Above(one.Owner.Position.Y > other.Owner.Position.Y ? one : other, distance), one.Element);

    protected static void ShowDrag(ItemView from, Element to) =>
        EventManager.TriggerEvent(new TutorialShowMergePointerEvent(from.Owner.Position, to.Position) { Target = from.Element });

    protected static void HideDrag() => EventManager.TriggerEvent(new TutorialHideMergePointerEvent());

    /// <summary>Shows how to drag one item onto another. Until <see cref="HideMerge"/> the two can do nothing else.</summary>
    protected void ShowMerge(ItemView from, ItemView to, bool isInvisible = false)
    {
        SetOnlyMerge(false);
        shownMerge = (from, to);
        SetOnlyMerge(true);
        Darken(from, to, isInvisible: isInvisible);
        ShowDrag(from, to.Element);
    }

    protected void HideMerge()
    {
        if (shownMerge is null)
            return;
        SetOnlyMerge(false);
        shownMerge = null;
        RemoveDarkening();
        HideDrag();
    }

    private void SetOnlyMerge(bool isOnly)
    {
        if (shownMerge is var (from, to))
            from.CanOnlyMerge = to.CanOnlyMerge = isOnly;
    }

    protected static void FreeAllItems() => EventManager.TriggerEvent(new MergeGridSetAllItemsInteractable(true));
}
