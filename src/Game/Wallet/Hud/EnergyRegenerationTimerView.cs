using System.Globalization;

/// <summary>Counts down to the next energy.</summary>
public sealed class EnergyRegenerationTimerView(Label timerText) : Component
{
    private const string EnergyFull = "FULL";

    private int shown = -1;

    protected override void OnUpdate()
    {
        var seconds = CurrencyManager.Instance is { EnergyFull: false } wallet ? (int)Math.Ceiling(wallet.EnergyRegenOpTimeRemaining.TotalSeconds) : 0;
        if (seconds == shown)
            return;
        shown = seconds;
        timerText.Text = seconds == 0 ? EnergyFull : string.Create(CultureInfo.InvariantCulture, $"{seconds / 60 % 60:00}:{seconds % 60:00}");
    }
}
