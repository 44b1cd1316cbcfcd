using System.Globalization;

namespace Nimbara.CreatureResearch;

/// <summary>Shows the score of the flight so far.</summary>
public sealed class CreatureResearchView : View
{
    private int researchScore;

    public required Label ResearchScoreText { get; init; }

    public void SetResearchUI()
    {
        UpdateScore(researchScore);
        Owner.Active = true;
    }

    public void UpdateScore(int score)
    {
        researchScore = score;
        ResearchScoreText.Text = score.ToString(CultureInfo.InvariantCulture);
    }

    public void ExitResearch()
    {
        EventManager.TriggerEvent(new ExitScanningEvent(CreatureScanningState.RESEARCH));
        Owner.Active = false;
    }

    /// <summary>The next flight begins at 0, even if this one was broken off.</summary>
    protected override void OnDisabled() => UpdateScore(0);
}
