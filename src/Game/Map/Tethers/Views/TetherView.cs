using System.Collections;
using System.Globalization;

namespace Nimbara.Maps.POI;

/// <summary>Shows one tether. Each call builds its part anew, so that a button never does what it did before.</summary>
public abstract class TetherView : View
{
    public const string BUTTON_TEXT_COMPLETE = "Claim";
    public const string UNLIMITED_TETHER_STRING = "Unlimited";

    private const float PriceInterval = 5;

    /// <summary>How often an item can still be left somewhere.</summary>
    public static string UsesText(int uses) => uses == -1 ? UNLIMITED_TETHER_STRING : uses.ToString(CultureInfo.InvariantCulture);

    /// <summary>The price of not waiting, which falls while the player looks at it.</summary>
    private protected AmountButton SkipButton(Func<int> getSkipCost, Action skipIdleOperation, float textSize = 32)
    {
        var button = new AmountButton("Skip", textSize: textSize) { Text = "Skip", Picture = CurrencyLook.PictureOf(CurrencyType.PREMIUM), Clicked = { skipIdleOperation } };
        StopRoutines();
        Run(RefreshPrice());
        return button;

        IEnumerator RefreshPrice()
        {
            while (button.Exists())
            {
                button.Amount = getSkipCost().ToString(CultureInfo.InvariantCulture);
                yield return Wait.Seconds(PriceInterval);
            }
        }
    }
}
