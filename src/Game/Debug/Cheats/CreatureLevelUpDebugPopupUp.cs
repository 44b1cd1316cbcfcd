namespace Nimbara.UI.PopUps;

/// <summary>Raises the research level of a species, by one or to the highest.</summary>
public sealed class CreatureLevelUpDebugPopupUp : Component
{
    private CreatureModel? selectedCreatureModel;

    public required DropDown CreatureTypeDropdown { get; init; }

    public required Button LevelUpButton { get; init; }

    public required Button MaxLevelButton { get; init; }

    public required Button UnlockAllTraitsButton { get; init; }

    private static List<CreatureModel> Creatures => CreatureManager.Instance?.Creatures ?? [];

    public void ConfigDropdown()
    {
        CreatureTypeDropdown.Options.Clear();
        CreatureTypeDropdown.Options.AddRange(Creatures.Select(static creature => creature.CreatureID.ToString()));
        CreatureTypeDropdown.SetQuietly(0);
        CreatureTypeDropdown.Changed += ChooseCreatureModel;
        LevelUpButton.Clicked.Add(LevelUpButtonOnClick);
        MaxLevelButton.Clicked.Add(MaxLevelButtonOnClick);
        UnlockAllTraitsButton.Clicked.Add(UnlockAllTraits);
        ChooseCreatureModel(0);
    }

    public void ChooseCreatureModel(int index) => selectedCreatureModel = Creatures.ElementAtOrDefault(index);

    public void LevelUpButtonOnClick() => Research(static (levels, score) => levels.GetLevelFromResearchScore(score) + 1);

    public void MaxLevelButtonOnClick() => Research(static (levels, _) => levels.MaxLevel);

    /// <summary>Works even for a species that the player has not met.</summary>
    public void UnlockAllTraits()
    {
        foreach (var trait in selectedCreatureModel?.Traits ?? [])
            EventManager.TriggerEvent(new CreatureTraitUnlockEvent(trait.TraitID));
    }

    protected override void OnCreated() => ConfigDropdown();

    private void Research(Func<CreatureLevels, int, int> chooseLevel)
    {
        if (selectedCreatureModel is not { CreatureID: var species, CreatureLevels: var levels } || GameStateManager.Instance?.CreaturesState is not { } state)
            return;
        var isUnlocked = state.IsCreatureUnlocked(species);
        Log.Info($"{species}");
        Log.Info($"{isUnlocked}");
        if (!isUnlocked)
        {
            Log.Warning($"{species} is not unlocked.");
            return;
        }

        var score = state.GetCreatureResearchScore(species);
        var missing = levels.ResearchScoreRequiredForLevel(chooseLevel(levels, score)) - score;
        EventManager.TriggerEvent(new ResearchCompleteEvent(Math.Max(1, missing), species));
    }
}
