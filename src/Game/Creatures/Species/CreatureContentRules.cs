namespace Nimbara.Creatures;

/// <summary>Checks that every authored creature can be earned, met and recognized. Each fault names its place.</summary>
public static class CreatureContentRules
{
    /// <summary>
    /// The first number drawn for a creature that comes to the player. With a higher chance, rewards would arrive sick.
    /// </summary>
    private const int MostSickChance = 73;

    /// <param name="creatures">All species.</param>
    /// <param name="plan">Who flies when.</param>
    /// <param name="rewards">All that players are given.</param>
    public static IEnumerable<string> FindFaults(CreatureModelCollection creatures, FlightPlan plan, IReadOnlyCollection<Reward> rewards) =>
    [
        .. Enum.GetValues<CreatureType>()
            .Where(species => species is not CreatureType.UNKNOWN && creatures.List.Count(model => model.CreatureID == species) != 1)
            .Select(species => $"species: {species} is there {creatures.List.Count(model => model.CreatureID == species)} times."),
        .. creatures.List.SelectMany(CheckSpecies, (model, fault) => $"species, {model.CreatureID}: {fault}"),
        .. creatures.List.Where(model => model is { Enabled: true, EnabledAtStart: false } && !rewards.Any(reward => IsGivenBy(reward, model)))
            .Select(static model => $"species, {model.CreatureID}: no mission, level or objective gives it."),
        .. CheckFlights(creatures, plan).Select(fault => $"flights: {fault}"),
    ];

    private static bool IsGivenBy(Reward reward, CreatureModel model) =>
        reward.RewardType is RewardType.CREATURE or RewardType.CREATURE_ENABLE && reward.TryGetCreatureType(out var species) && species == model.CreatureID;

    private static IEnumerable<string> CheckSpecies(CreatureModel model)
    {
        if (model.DisplayName.Length == 0 || model.Description.Length == 0)
            yield return "nobody has written what it is.";
        if (!Assets.Has<Figure>(model.CreatureAsset) || !Assets.TryLoad<CreatureAppearance>(model.CreatureAsset, out _))
            yield return $"there is no figure \"{model.CreatureAsset}\".";
        if (!Assets.Has<Sprite>(AssetLoader.PortraitOf(model.CreatureID)))
            yield return "it has no portrait.";
        if (!Sounds.Has(CreatureTemplate.VoiceOf(model.CreatureAsset)))
            yield return "it has no voice.";
        if (model.SpawnSickChance > MostSickChance)
            yield return $"a sick chance above {MostSickChance} makes rewards arrive sick.";
        var levels = model.CreatureLevels.Levels;
        if (levels.Where((level, i) => level.CreatureLevel != i + 1 || level.ResearchScore <= (i > 0 ? levels[i - 1].ResearchScore : 0)).Any())
            yield return "its levels run from 1 upwards, and each takes more research than the one before.";
        if (model.Traits.Exists(trait => trait.CreatureType != model.CreatureID))
            yield return "a trait belongs to another species.";
    }

    private static IEnumerable<string> CheckFlights(CreatureModelCollection creatures, FlightPlan plan)
    {
        // Flights are picked by a number that comes from a bitwise "and", and is rarely odd.
        if (plan.MovementModels.Count % 2 == 0)
            yield return $"there are {plan.MovementModels.Count}; of an even number, many would never be seen.";
        foreach (var model in creatures.List.Where(model => model.Enabled && !plan.MovementModels.Exists(flight => flight.CreatureID == model.CreatureID)))
            yield return $"{model.CreatureID} never flies.";
        foreach (var flight in plan.MovementModels.Where(flight => flight.IdealPathPrefab.Points.Count < 3 || flight.Speed <= 0))
            yield return $"{flight.CreatureID} does not get anywhere on \"{flight.IdealPathPrefab.PathID}\".";
    }
}
