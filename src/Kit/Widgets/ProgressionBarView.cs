using System.Globalization;

namespace Drennic.Merge;

/// <summary>A gauge with the numbers that it stands for.</summary>
public sealed class ProgressionBarView : Component
{
    private int progression;
    private int max = 1;

    public Gauge? FillBar { get; init; }

    public Label? ProgressionText { get; init; }

    /// <summary>Shown and hidden with the bar.</summary>
    public List<SceneObject> DisableObjectTargets { get; init; } = [];

    /// <summary>Reads "67%" in place of "2/3".</summary>
    public bool UsePercentage { get; init; }

    public string LabelPreffix { get; init; } = "";

    /// <summary>Puts the two numbers into words of its own.</summary>
    public Func<int, int, string>? Wording { get; init; }

    /// <summary>Whether the bar runs to its new value rather than jumping.</summary>
    public bool IsAnimated { get; set; }

    public float TotalAnimationTimeInSeconds { get; set; } = 0.2f;

    public bool IsFull => FillBar is { Value: >= 1 };

    /// <summary>Shows the bar at a value, without running there.</summary>
    public void SetUp(int progression, int max)
    {
        this.progression = progression;
        this.max = Math.Max(max, 1);
        Enable();
        UpdateView(isAnimated: false);
    }

    public void AddProgresssion(int count) => SetProgresion(progression + count);

    public void SetProgresion(int progression)
    {
        this.progression = progression;
        UpdateView();
    }

    public void Enable() => DisableObjectTargets.ForEach(target => target.Active = true);

    public void Disable() => DisableObjectTargets.ForEach(target => target.Active = false);

    public void UpdateView() => UpdateView(IsAnimated);

    public void Clear()
    {
        Fill(0);
        OverrideText(UsePercentage ? "0%" : "0/0");
    }

    public void SetupCompleteView(string msg)
    {
        Fill(1);
        OverrideText(msg);
    }

    /// <summary>Holds until the numbers change.</summary>
    public void OverrideText(string text) => ProgressionText?.Text = text;

    private void UpdateView(bool isAnimated)
    {
        var amount = progression / (float)max;
        OverrideText(LabelPreffix + (UsePercentage
            ? string.Create(CultureInfo.InvariantCulture, $"{amount * 100:0}%")
            : Wording?.Invoke(progression, max) ?? string.Create(CultureInfo.InvariantCulture, $"{progression:#,0}/{max:#,0}")));
        Fill(Math.Min(amount, 1), isAnimated ? TotalAnimationTimeInSeconds : 0);
    }

    private void Fill(float amount, float seconds = 0)
    {
        if (FillBar is not { } bar)
            return;
        Tweens.Kill(bar);
        if (seconds > 0)
            Tweens.To(() => bar.Value, value => bar.Value = value, amount, seconds).Owner(bar);
        else
            bar.Value = amount;
    }
}
