using System.Globalization;

namespace Nimbara.UI.Currency;

/// <summary>Shows the last level whose reward was claimed, and calls for as long as there is another one to claim.</summary>
public sealed class LevelBadge(XPPopupTrigger trigger) : Component
{
    private int shownLevel = -1;
    private bool isCalling;

    public required Label Number { get; init; }

    /// <summary>Takes the place of <see cref="Way"/> while it calls.</summary>
    public required SceneObject Call { get; init; }

    public required SceneObject Way { get; init; }

    public required UIPulseEffect Pulse { get; init; }

    protected override void OnUpdate()
    {
        if (trigger.ClaimedLevel != shownLevel)
        {
            shownLevel = trigger.ClaimedLevel;
            Number.Text = shownLevel.ToString(CultureInfo.InvariantCulture);
        }

        var isWaiting = shownLevel < CurrencyManager.Instance?.PlayerLevel;
        if (isWaiting == isCalling)
            return;
        isCalling = Call.Active = isWaiting;
        Way.Active = !isWaiting;
        if (isWaiting)
            Pulse.StartPulseEffect();
        else
            Pulse.StopPulseEffect();
    }
}
