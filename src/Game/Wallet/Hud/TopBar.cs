namespace Nimbara.UI;

/// <summary>The player's level and balances, above the map and the board.</summary>
public sealed class TopBar : Element
{
    public TopBar() : base("Top bar")
    {
        var level = new LevelCell();
        var energy = new CurrencyCell(CurrencyType.ENERGY);
        var credits = new CurrencyCell(CurrencyType.COMMON);
        var crystals = new CurrencyCell(CurrencyType.PREMIUM);
        var energyCount = Count(energy, CurrencyType.ENERGY);
        energy.Add(new EnergyRegenerationTimerView(energy.Timer, energyCount));

        LeadToMore(energy, CurrencyType.ENERGY, PopupTemplateType.BuyEnergyPopup);
        LeadToMore(credits, CurrencyType.COMMON, PopupTemplateType.ShopPopup);
        LeadToMore(crystals, CurrencyType.PREMIUM, PopupTemplateType.ShopPopup);

        AddLocation(level, level.Badge, RewardType.XP, level.Experience, new Shape { Form = ShapeForm.Hexagon, Corner = 9 });
        var group = new Group();
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Hud });
        Components.Add(group);
        Components.Add(new ToggleUIVisibility(group));
        Components.Add(new CurrencyView(level.Experience, energyCount, Count(credits, CurrencyType.COMMON), Count(crystals, CurrencyType.PREMIUM)));
        Children.Add(
        [
            Place(level, 20, 236),
            Place(energy, 272, 262),
            Place(credits, 552, 248),
            Place(crystals, 818, 222),
            new Element("Elsewhere") { At = Side.Top, Offset = new(0, 120), Components = { new CurrencyLocation(RewardType.NONE) } },
        ]);
    }

    private static Element Place(Element cell, float left, float width)
    {
        (cell.At, cell.Offset, cell.Size) = (Side.TopLeft, new Vector2(left, -62), new Vector2(width, 76));
        return cell;
    }

    /// <summary>A tap on a balance leads to where the player can get more, once the shop is unlocked.</summary>
    private static void LeadToMore(Element cell, CurrencyType currency, PopupTemplateType popup)
    {
        var button = new Button { Care = Care.Pause, Clicked = { () => new PopupEventTrigger(popup).TriggerPopup("CurrencyButton", currency.ToString()) } };
        cell.Add(button);
        cell.Add(new YieldToPress(button));
        cell.Add(new UpgradeHandlerBase(UpgradeId.UNLOCK_SHOP)
        {
            OnUpgradeUnlocked = { () => button.Interactable = true }, OnUpgradeLocked = { () => button.Interactable = false },
        });
    }

    private static CurrencyUnitView Count(CurrencyCell cell, CurrencyType currency)
    {
        var unit = cell.Add(new CurrencyUnitView(currency) { AmountField = cell.Amount, CurrencyAnimateTarget = cell.Picture });
        AddLocation(cell, cell.Picture, RewardManager.ConvertCurrencyTypeToRewardType(currency), unit, new Picture(CurrencyLook.PictureOf(currency)) { Silhouette = true });
        return unit;
    }

    /// <summary>A white copy of the picture lies over it, unseen until something lands there.</summary>
    private static void AddLocation(Element cell, Element place, RewardType reward, CurrencyUnitView unit, Graphic white)
    {
        place.Children.Add(new Element("White") { Margin = 0, Components = { white } });
        cell.Add(new CurrencyLocation(reward) { SpecifiedTransform = place, MaskedWhite = white, CurrencyUnitView = unit });
    }
}
