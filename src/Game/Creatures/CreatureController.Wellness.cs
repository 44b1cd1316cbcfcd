namespace Nimbara.Creatures;

// Whether the creature is well today.
public sealed partial class CreatureController
{
    /// <summary>Restores its health of today, or draws it. Without a saved state it is well.</summary>
    public void LoadState(CreaturesState? state)
    {
        if (state is null)
            return;
        VisibilityState = state.GetCreatureVisibilityState(CreatureType);
        if (!state.TryGetWellnessByGUID(CreatureGUID, out var wellness))
        {
            GeneratedWellnessData();
            return;
        }

        if (wellness.CreatureHealth is not { } health || !wellness.IsOfToday)
        {
            state.CreatureWellness.Remove(wellness);
            GeneratedWellnessData();
            return;
        }

        // From now on this record is the one that is saved.
        wellness.CreatureHealth = CreatureHealth;
        (CreatureHealth.IsCreatureSick, CreatureHealth.NumberOfWelliesCreatureHas) = (health.IsCreatureSick, health.NumberOfWelliesCreatureHas);
        CreatureHealth.Health = health.Health;
        if (IsCreatureSick)
            ShowSickness();
    }

    /// <summary>Saves its health.</summary>
    /// <param name="expected">Its health in a moment, if that is certain already.</param>
    public void UpdateWellnessState(CreatureHealth? expected = null) => State?.UpdateWellnessState(CreatureGUID, Clock.UtcNow, expected ?? CreatureHealth);

    /// <summary>Draws from the creature's seed whether it is sick, and how badly: the same for every player who sees it today.</summary>
    private void GeneratedWellnessData()
    {
        if (!Lessons.Knows(TutorialSequenceID.WELLNESS_MAKE_LEVEL_3_WELLY_SEQUENCE) || !Upgrades.IsOpen(UpgradeId.UNLOCK_SICK_CREATURES))
        {
            Log.Info($"{LogTag}<color=yellow>[CreatureWellness]: Sick Creature feature is not unlocked </color>");
            return;
        }

        var random = new SubtractiveRandom(CreatureRandomSeed);
        if (Model.SpawnSickChance <= random.Next(0, 101))
            return;
        var levels = CreatureManager.HealthLevelConfig;
        var draw = random.Next(100);
        var sum = 0;
        if (!levels.Any(level => (sum += level.Chance) >= draw))
            return;
        CreatureHealth.IsCreatureSick = true;
        CreatureHealth.NumberOfWelliesCreatureHas = 0;
        // How badly is drawn separately.
        CreatureHealth.Health = random.Next(1, levels.Count);
        UpdateWellnessState();
    }
}
