using System.Globalization;
using Nimbara.UI.Look;

namespace Drennic.Merge;

/// <summary>A bar that fills from the left, with the numbers that it stands for.</summary>
public sealed class ProgressionBarView : Component
{
    private int progression;
    private int max = 1;

    public ProgressBar? FillBar { get; init; }

    public Label? ProgressionText { get; init; }

    /// <summary>Shown and hidden with the bar.</summary>
    public List<SceneObject> DisableObjectTargets { get; init; } = [];

    /// <summary>Reads "67%" in place of "2/3".</summary>
    public bool UsePercentage { get; init; }

    public string LabelPreffix { get; init; } = "";

    public void SetUp(int progression, int max)
    {
        this.progression = progression;
        this.max = Math.Max(max, 1);
        Enable();
        UpdateView();
    }

    public void SetProgresion(int progression)
    {
        this.progression = progression;
        UpdateView();
    }

    public void Enable() => DisableObjectTargets.ForEach(target => target.Active = true);

    public void Disable() => DisableObjectTargets.ForEach(target => target.Active = false);

    public void UpdateView()
    {
        var amount = progression / (float)max;
        if (ProgressionText is not null)
        {
            ProgressionText.Text = LabelPreffix + (UsePercentage
                ? string.Create(CultureInfo.InvariantCulture, $"{amount * 100:0}%")
                : string.Create(CultureInfo.InvariantCulture, $"{progression}/{max}"));
        }

        if (FillBar is not null)
            FillBar.Value = Math.Min(amount, 1);
    }
}
