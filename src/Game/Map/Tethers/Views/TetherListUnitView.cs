namespace Nimbara.Maps.POI;

/// <summary>A row of the tether list: a running tether, or an item for a new one.</summary>
public sealed class TetherListUnitView : TetherView
{
    private TetherItemRow? row;

    /// <summary>Whether it is a running tether.</summary>
    public bool IsActive { get; private set; }

    public TetherItemData? Item { get; private set; }

    public Action<TetherListUnitView>? OnDestroyAction { get; set; }

    public void SetupTetherItem(TetherItemData item)
    {
        IsActive = false;
        Build(item);
    }

    public void ConfigureProgressView(
        TimeSpan timeRequirement, TimeSpan remainingTime, Func<int> getSkipCost, Action skipIdleOperation, TetherItemData? itemData)
    {
        IsActive = true;
        if (Build(itemData) is not { } row)
            return;
        var left = new Label { Style = TextStyles.Label with { Tabular = true }, Color = Palette.Text2, Fit = LabelFit.Both };
        var timer = new TimerUI { TimerText = left };
        timer.Configure(timeRequirement, remainingTime);
        row.ShowFacts(new Element("Left") { Components = { left, timer } });
        row.Action = SkipButton(getSkipCost, skipIdleOperation);
    }

    public void ConfigureCompleteView(Action claimTether, TetherItemData? itemData)
    {
        IsActive = true;
        if (Build(itemData) is not { } row)
            return;
        row.IsReady = true;
        row.Action = new PushButton(BUTTON_TEXT_COMPLETE) { Clicked = { claimTether, Owner.Destroy } };
    }

    protected override void OnDestroyed() => OnDestroyAction?.Invoke(this);

    /// <summary>An item that no longer exists has no row.</summary>
    private TetherItemRow? Build(TetherItemData? item)
    {
        row?.Destroy();
        Item = item;
        return row = item?.TetherItemModel is { } model ? Owner.AddChild(new TetherItemRow(model, item.UsesRemaining) { Along = Side.Top }) : null;
    }
}
