/*
 * Builds the popup that shows rewards one by one, all within its constructor. It makes the
 * elements first, then the components that drive them, and last puts the elements into the tree
 * and starts the rings. The same display, group and flights objects are handed to several
 * components, so that these act on one popup.
 */
namespace Nimbara.UI;

/// <summary>Shows one reward after another on a dark background. The balances are above it, so that rewards can fly there.</summary>
public sealed class AlternateRewardPopupTemplate : Element
{
    private const float NarrowRings = 0.9f;

    public AlternateRewardPopupTemplate() : base("Reward")
    {
        var title = new Label { Style = TextStyles.Panel with { Weight = Weight.SemiBold }, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
        var night = new Night();
        var pulse = new Element("Pulse") { Offset = new(0, Night.Middle), Children = { Night.Ripple(), new Confetti() } };
        var panel = new Element("Rewards") { Margin = 0 };
        // Starts hidden and is handed to AlternateRewardPopupView as its claim button.
        var thanks = new PushButton("Thank you") { Size = new(540, 146), Offset = new(0, -755), Active = false, Label = { Style = TextStyles.BigButton } };
        var white = new Shape { Fill = Color.White, Color = Color.White.At(0), RunsOn = true };

        var group = new Group();
        var display = new PopupDisplay { TitleTextDisplay = title, SuccessAnimationLengthInSeconds = 1.4f };
        var flights = new PopupWithRewards { PopupDisplay = display, CanvasGroup = group, FadeOutPopup = false, LiftsLocations = false };
        Margin = 0;
        // The cast gives the list its element type; a collection expression has none of its own to
        // loop over.
        foreach (var component in (ReadOnlySpan<Component>)
        [
            group, display, flights,
            new AlternateRewardPopupView
            {
                RewardPanel = panel, PopupDisplay = display, PopupWithRewards = flights, ClaimButton = thanks, HexPulse = pulse, WhiteEffect = white,
            },
            new ShowCurrencyLocationsOnEnable(RewardType.XP, RewardType.ENERGY, RewardType.COMMON, RewardType.PREMIUM, RewardType.MERGE_ITEM),
            new PopupFadeOutOnClose { PopupDisplay = display, CanvasGroup = group, PlayOnSuccess = false },
        ])
        {
            Components.Add(component);
        }

        // Later children lie in front, so the night comes first and the white sheet last, where it
        // can cover the rest.
        Children.Add(
        [
            night, pulse,
            new Element("Title") { Size = new(960, 100), Offset = new(0, 850), Components = { title } },
            panel, thanks,
            new Element("White") { Margin = 0, Components = { white } },
        ]);
        // The small scale must be set before the tween, which starts from it. The rings grow from
        // 0.9 to 1, and OutBack carries them a little past 1 before they settle.
        night.Rings.LocalScale = new Vector3(NarrowRings);
        night.Rings.ScaleTo(1, 0.5f).Ease(Ease.OutBack).RealTime();
    }
}
