namespace Nimbara.Shop;

/// <summary>Counts down to the end of an offer, by the player's own clock.</summary>
public sealed class OfferCountdown(Label timerText) : Component
{
    private long shownSeconds = long.MinValue;

    /// <summary>Null for something that is always offered.</summary>
    public DateTime? End
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>In every frame from then on, until there is another end.</summary>
    public Action? Ended { get; set; }

    protected override void OnUpdate()
    {
        Show();
        if (End < Clock.Now)
            Ended?.Invoke();
    }

    private void Show()
    {
        if (End is not { } end)
            return;
        var left = end - Clock.Now;
        var seconds = (long)Math.Floor(left.TotalSeconds);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        timerText.Text = left.ToTimerStringFormat().TrimStart();
    }
}
