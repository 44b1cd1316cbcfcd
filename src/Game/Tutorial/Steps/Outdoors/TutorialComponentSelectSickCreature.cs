using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player choose a giant that is ill, but will be well with a single pair of boots.</summary>
public sealed class TutorialComponentSelectSickCreature : TutorialCreatureSelection
{
    private const int DesiredHealthLevelForTutorial = 6;

    /// <summary>The boots that are sent.</summary>
    public required CreatureWellnessModel Boots { get; init; }

    protected override void BeginTutorialStep()
    {
        FreeBars(false);
        base.BeginTutorialStep();
    }

    protected override void OnArrived(CreatureController creature)
    {
        EventManager.TriggerEvent(new ToggleNonTutorialCreaturesVisibilityEvent(false));
        Run(FallSick(creature));
    }

    private IEnumerator FallSick(CreatureController creature)
    {
        // The creature's health of earlier today is read first.
        yield return null;
        if (!creature.View.Exists())
            yield break;
        var config = GameParameters.Current.CreatureWellnessConfig;
        var level = Math.Min(DesiredHealthLevelForTutorial, config.Levels.Count);
        var needed = config.GetHealthConfigForLevel(level)?.WelliesNeededLow ?? 0;
        var health = creature.CreatureHealth;
        health.Health = level;
        health.IsCreatureSick = true;
        health.NumberOfWelliesCreatureHas = Math.Max(0, needed - Boots.GetHealScorePerScan() * config.WelliesSpentPerTargetScan);
        creature.View.WellnessView.SetViewSicknessTier(health.GetSicknessTier());
    }
}
