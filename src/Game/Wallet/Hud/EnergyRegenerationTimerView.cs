using System.Globalization;

/// <summary>Counts down to the next energy.</summary>
/// <param name="timerText">Where.</param>
/// <param name="energy">The number beside it. It is not called full while it still counts up.</param>
public sealed class EnergyRegenerationTimerView(Label timerText, CurrencyUnitView energy) : Component
{
    private const string EnergyFull = "FULL";

    private int shown = -1;

    protected override void OnUpdate()
    {
        var seconds = CurrencyManager.Instance is { EnergyFull: false } wallet ? (int)Math.Ceiling(wallet.EnergyRegenOpTimeRemaining.TotalSeconds) : 0;
        if (seconds == shown || seconds == 0 && !energy.IsUpToDate)
            return;
        shown = seconds;
        timerText.Text = seconds == 0 ? EnergyFull : string.Create(CultureInfo.InvariantCulture, $"{seconds / 60 % 60:00}:{seconds % 60:00}");
    }
}
