namespace Nimbara.Engine;

public sealed class Button : Control, IClick
{
    public ActionList Clicked { get; init; } = [];

    /// <summary>
    /// It takes something from the player, so a press does not count if it may have been meant for what was there before.
    /// </summary>
    public bool HasPrice
    {
        get;
        set
        {
            if (value && !field)
                PricedAt = Runtime.Current.Pointers.Haste.Time;
            field = value;
        }
    }

    /// <summary>When its price appeared, see <see cref="Haste.Time"/>.</summary>
    internal double PricedAt { get; private set; }

    protected override void OnEnabled()
    {
        PricedAt = Runtime.Current.Pointers.Haste.Time;
        base.OnEnabled();
    }

    /// <summary>Does what the player's click does.</summary>
    public void Click()
    {
        if (IsUsable)
            Clicked.Invoke();
    }

    void IClick.OnClick(PointerEvent pointer) => Click();
}
