using Drennic.Merge;

namespace Nimbara.Rewards;

/// <summary>The gift button on the merge screen.</summary>
public sealed class GiftView : View
{
    public Action? OnClick { get; set; }

    public Action? OnEnableCallBack { get; set; }

    public void ShowItem(ItemModel item, int giftCount) { }

    public void HideDisplay() { }

    /// <summary>While a fan-fare plays, the new gift shows when its picture arrives.</summary>
    public void TryToAddToQueueToUpdateLater(ItemModel item) { }

    protected override void OnEnabled() => OnEnableCallBack?.Invoke();
}
