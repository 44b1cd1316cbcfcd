using System.Globalization;

namespace Nimbara.UI.Currency;

/// <summary>Shows the last level whose reward was claimed, and is highlighted while there is another one to claim.</summary>
public sealed class LevelBadge(XPPopupTrigger trigger) : Component
{
    private int shownLevel = -1;

    /// <summary>The level that the badge has announced.</summary>
    private int reachedLevel;

    private bool isCalling;

    public required Label Number { get; init; }

    /// <summary>A new level is announced only when the experience has arrived here.</summary>
    public required CurrencyUnitView Experience { get; init; }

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

        if (CurrencyManager.Instance is { } wallet && wallet.PlayerLevel != reachedLevel && Experience.HasArrived)
        {
            if (reachedLevel > 0)
                Sounds.Play("level-up");
            reachedLevel = wallet.PlayerLevel;
        }

        var isWaiting = shownLevel < reachedLevel;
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
