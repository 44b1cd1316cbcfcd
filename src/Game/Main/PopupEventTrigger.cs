namespace Nimbara;

/// <summary>What a button does that opens a pop-up.</summary>
public sealed class PopupEventTrigger(PopupTemplateType popupType)
{
    /// <summary>Closes the pop-up that the button stands in.</summary>
    public Action? CloseOnTrigger { get; init; }

    public bool ForceBlur { get; init; }

    public void TriggerPopup()
    {
        switch (popupType)
        {
            case PopupTemplateType.LeaderboardPopup:
                EventManager.TriggerEvent(new OpenLeaderboardEvent(LeaderboardId.END_GAME));
                break;
            case PopupTemplateType.ShopPopup:
                EventManager.TriggerEvent(new PopupOpenShopEvent("ShopButton"));
                break;
            case PopupTemplateType.DexPopup:
                EventManager.TriggerEvent(new PopupOpenDexEvent());
                break;
            case PopupTemplateType.TetherListPopup:
                EventManager.TriggerEvent(new TetherListShowEvent());
                break;
            default:
                EventManager.TriggerEvent(new PopupShowEvent(popupType, forceBlurPanelVisible: ForceBlur));
                break;
        }

        CloseOnTrigger?.Invoke();
    }

    /// <param name="invokedByButton">Tells the shop where the player came from.</param>
    /// <param name="shopGroup">The part of the shop to open, such as the name of a currency.</param>
    public void TriggerPopup(string invokedByButton, string shopGroup = "")
    {
        switch (popupType)
        {
            case PopupTemplateType.BuyEnergyPopup:
                EventManager.TriggerEvent(new PopupShowEvent(popupType, successCallback: OpenShop));
                break;
            case PopupTemplateType.ShopPopup:
                OpenShop();
                break;
            default:
                TriggerPopup();
                break;
        }

        void OpenShop() => EventManager.TriggerEvent(new PopupOpenShopEvent(invokedByButton, shopGroup));
    }
}
