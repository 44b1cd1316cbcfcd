using System.Collections;
using System.Globalization;

namespace Nimbara.Tutorial;

/// <summary>Shows how to merge two items of a kind, one of which may lie under clouds.</summary>
public sealed class TutorialComponentMergeItemsWithId : TutorialBoardComponent
{
    private const float InstructionHeight = 375;

    private ItemController? itemA;
    private ItemController? itemB;
    private bool hasCheckedIfAlreadyHaveItem;

    /// <summary>Such as "gauge_2".</summary>
    public string TargetItemID { get; init; } = "";

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeItemSpawnEvent>(e =>
        {
            if (itemA is not null && e.Item.Model is { } made && IsBetter(made, exactly: true))
                Complete();
        });
        Listening.Add<MergeGridUpdatedEvent>(e => Look(e.MergeGrid));
    }

    protected override void EnterTutorialStep()
    {
        itemA = itemB = null;
        Run(Begin());
    }

    protected override void ExitTutorialStep() => HideMerge();

    private static IEnumerator Begin()
    {
        yield return Wait.EndOfFrame;
        RefreshBoard();
    }

    private void Look(MergeGrid board)
    {
        if (!hasCheckedIfAlreadyHaveItem)
        {
            hasCheckedIfAlreadyHaveItem = true;
            if (ItemsOn(board).Exists(item => !item.IsBubble && IsBetter(item.Model!, exactly: false)))
            {
                Complete();
                return;
            }
        }

        if (itemA is { IsEmpty: false } && itemB is { IsEmpty: false })
            return;
        itemA = itemB = null;
        List<TileController> tiles = [.. board.Tiles.Cast<TileController>().Where(tile => tile.Item.Model?.ItemID == TargetItemID)];
        foreach (var hidden in tiles.Where(static tile => tile.IsHidden))
            hidden.UpdateTileStatus(TileStatus.LOCKED);
        // One under clouds comes first: merging onto it opens its tile.
        if (tiles.Find(static tile => tile.IsDefault && !tile.Item.IsBubble) is { } open
            && (tiles.Find(static tile => tile.IsLocked)?.Item ?? FindMatchFor(open.Item)) is { } other)
            (itemA, itemB) = (open.Item, other);
        if (itemA?.View is { } from && itemB?.View is { } to)
            Run(PointOut(from, to));
        else
            HideMerge();
    }

    private IEnumerator PointOut(ItemView from, ItemView to)
    {
        // It may still be on its way to its tile.
        yield return Wait.Seconds(0.4);
        if (Step?.Arg2 == "showInstruction")
            SayAbove(from, to, InstructionHeight);
        ShowMerge(from, to);
    }

    /// <summary>Whether the item is what two of the kind make, or comes after it.</summary>
    private bool IsBetter(ItemModel item, bool exactly)
    {
        var parts = TargetItemID.Split('_');
        if (parts.Length < 2 || !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out var level))
        {
            Log.Warning($"Ran into an error while trying to parse id [{TargetItemID}]. Just returning false if already has item.");
            return false;
        }

        return item.MergeTreeID == parts[0] && (exactly ? item.Level == level + 1 : item.Level > level);
    }
}
