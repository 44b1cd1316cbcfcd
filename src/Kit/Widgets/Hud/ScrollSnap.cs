using System.Collections;

namespace Nimbara.UI.Util;

/// <summary>Brings an item of the list beside it into view when the game asks for it. The player's hand stops it.</summary>
public sealed class ScrollSnap(ScrollView scrollRect, ScrollViewType scrollViewType) : Component, IDragReady, IScroll
{
    private const float CloseEnough = 0.0005f;

    private Vector2? endPos;

    /// <summary>How fast it scrolls. Each frame covers this share of the remaining distance, multiplied by the frame's length in seconds.</summary>
    public float SnapSpeed { get; init; } = 15;

    /// <summary>How many seconds to wait first, because the list may still change.</summary>
    public float WaitTimeBeforeSnap { get; init; } = 0.4f;

    /// <summary>Between the upper edge of the list and the item.</summary>
    public float YOffset { get; init; }

    /// <summary>Whether the player can stop it.</summary>
    public bool Interactable { get; set; } = true;

    protected override void OnEnabled() => EventManager.SubscribeEventListener<CoreScrollViewSnapEvent>(OnSnap);

    protected override void OnDisabled()
    {
        EventManager.UnsubscribeEventListener<CoreScrollViewSnapEvent>(OnSnap);
        endPos = null;
    }

    protected override void OnUpdate()
    {
        if (endPos is not { } end)
            return;
        scrollRect.Position = Vector2.Lerp(scrollRect.Position, end, Math.Clamp(SnapSpeed * Clock.Delta, 0, 1));
        if (Vector2.Distance(scrollRect.Position, end) < CloseEnough)
            endPos = null;
    }

    void IDragReady.OnDragReady(PointerEvent pointer) => Stop();

    void IScroll.OnScroll(PointerEvent pointer, float notches) => Stop();

    private void Stop()
    {
        if (Interactable)
            endPos = null;
    }

    private void OnSnap(CoreScrollViewSnapEvent e)
    {
        if (e.ScrollViewType == scrollViewType && e.ScrollToItem is Element item)
            Run(Snap(item, e.IsImmediate));
    }

    private IEnumerator Snap(Element item, bool isImmediate)
    {
        yield return Wait.Seconds(WaitTimeBeforeSnap);
        if (!item.Exists())
            yield break;
        var place = PositionOf(item);
        // A glide to another item ends here, too.
        endPos = isImmediate ? null : place;
        if (isImmediate)
            scrollRect.Position = place;
    }

    /// <summary>The scroll position at which the item stands at the upper left of the list, as far as the list reaches.</summary>
    private Vector2 PositionOf(Element item)
    {
        var (view, content) = (scrollRect.Element, scrollRect.Content!);
        var corner = Canvas.ToLocal(view, Canvas.ToScreen(item, new Vector2(item.Rect.Left, item.Rect.Top)));
        var way = corner - new Vector2(view.Rect.Left, view.Rect.Top - YOffset);
        var spare = Vector2.Max(content.Rect.Size - view.Rect.Size, Vector2.One);
        return Vector2.Clamp(scrollRect.Position + way / spare, Vector2.Zero, Vector2.One);
    }
}
