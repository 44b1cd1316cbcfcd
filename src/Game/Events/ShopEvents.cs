namespace Drennic.Events;

/// <summary>Asks to buy a shop item.</summary>
public sealed class ShopPurchaseEvent(ShopID shopID) : ShopEvent
{
    public ShopID ShopID { get; set; } = shopID;
}

/// <summary>Asks to sell an early refresh of a shop group, priced by the time left on its timer.</summary>
public sealed class RefreshShopGroupPurchaseEvent(ShopID shopGroupID, Operation? timerOperation) : ShopEvent
{
    public ShopID ShopGroupID { get; set; } = shopGroupID;
    public Operation? TimerOperation { get; set; } = timerOperation;
}

/// <summary>The limited-time offer changed state.</summary>
public sealed class ShopLTOUpdatedEvent(LTOController ltoController) : ShopEvent
{
    public LTOController LTOController { get; } = ltoController;
}

/// <summary>Asks the shop controller to announce the limited-time offer's state again.</summary>
public sealed class ShopRequestUpdatedLTOStateEvent : ShopEvent;
