using System.Collections;

namespace Nimbara.UI;

/// <summary>Shows what the player was given, each thing on a plate of its own, and lets it fly to where it belongs.</summary>
public sealed class RewardPopupView : Component
{
    private const int MostInARow = 3;

    /// <summary>Holds the plates.</summary>
    public required HexGrid RewardGrid { get; init; }

    public required PopupDisplay PopupDisplay { get; init; }

    public required PopupWithRewards PopupWithRewards { get; init; }

    public void Configure(RewardPopupData data)
    {
        var rewards = data.RewardEvent.Rewards.FindAll(static reward => reward.IsShown);
        RewardGrid.Columns = Math.Clamp(rewards.Count, 1, MostInARow);
        RewardGrid.Side = rewards.Count switch { 1 => 340, 2 => 230, _ => 180 };
        foreach (var reward in rewards)
            RewardGrid.Element.Children.Add(Plate(reward, RewardGrid.Side));
        Sounds.Play("reward");
    }

    public void Claim() => Run(FlyAndClose());

    private IEnumerator FlyAndClose()
    {
        PopupDisplay.PlaySuccessAnimation();
        yield return Wait.RealSeconds(PopupDisplay.SuccessAnimationLengthInSeconds);
        PopupDisplay.CloseClicked();
    }

    private Element Plate(Reward reward, float side)
    {
        var (lip, corner) = (side / 19, side / 8);
        var flight = new AnimateToViewOnReward
        {
            RewardType = reward.RewardType, ScaleBeforeMoving = false, FinalScale = 70 / side,
            OnRewardAnimationComplete = () => EventManager.TriggerEvent(new CurrencyUpdateViewsEvent(reward.RewardType)),
        };
        PopupWithRewards.ToAnimate.Add(flight);
        var plate = new Element("Reward")
        {
            Children =
            {
                new Element("Lip") { Margin = new(6, 6 + lip, 6, 6 - lip), Components = { new Shape { Form = ShapeForm.Hexagon, Corner = corner, Fill = Color.Hex("6FB9BE"), Shadow = new(new(0, -16), 26, Palette.Shade.At(0.45f)) } } },
                new Element("Face") { Margin = 6, Components = { new Shape { Form = ShapeForm.Hexagon, Corner = corner, Fill = Fill.TopDown(Color.White, Color.Hex("C9ECEA")) } } },
                new Element("Picture") { Size = new(side * 1.6f), Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(reward) }, flight } },
            },
        };
        // The number of a thing is its level, which its picture tells.
        if (reward.IsCurrency)
            plate.Children.Add(new AmountTag(reward.RewardValueInt) { Offset = new(0, side / 4) });
        return plate;
    }
}
