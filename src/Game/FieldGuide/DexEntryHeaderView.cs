namespace Nimbara.UI.Dex;

/// <summary>The rewards of a creature's next level, in three slots, and the progress towards it.</summary>
public sealed class DexEntryHeaderView : Element
{
    public const string MaxLevel = "MAX LEVEL";

    private const int MaxItemsToShowInHeader = 3;

    private static readonly (Color Fill, Color Light) normal = (Color.Hex("2FA79F"), Color.Hex("8FE0D6"));
    private static readonly (Color Fill, Color Light) readyToClaim = (Palette.Yellow, Palette.YellowLight);

    private readonly float slotSize;
    private readonly ProgressBar bar;
    private readonly ProgressionBarView progressBarView;

    /// <param name="slotSize">The size of a slot.</param>
    /// <param name="bar">The gauge.</param>
    /// <param name="progressBarView">The gauge with its numbers.</param>
    public DexEntryHeaderView(float slotSize, ProgressBar bar, ProgressionBarView progressBarView) : base("Next rewards")
    {
        (this.slotSize, this.bar, this.progressBarView) = (slotSize, bar, progressBarView);
        Components.Add(new Row { Spacing = 12, FitHeight = true, Align = Side.Left });
        Setup([]);
    }

    /// <summary>
    /// Shows the rewards of the next level. Does nothing if the player has not met the species, or there is no next
    /// level.
    /// </summary>
    public void Setup(CreatureType creature)
    {
        if (GameStateManager.Instance is { CreaturesState: var state } && state.IsCreatureUnlocked(creature))
            EventManager.TriggerEvent(new DexGetCreatureRewardForNextLevelEvent(creature, reward => Setup(reward.rewards)));
    }

    public void Setup(List<Reward> rewards)
    {
        foreach (var old in Children)
            old.Destroy();
        foreach (var reward in rewards)
            Children.Add(Slot(new Shape { Corner = slotSize / 4, Fill = Palette.Mist }, new Picture { Sprite = AssetLoader.GetRewardSprite(reward) }));
        for (var i = rewards.Count; i < MaxItemsToShowInHeader; i++)
            Children.Add(Slot(new Shape { Corner = slotSize / 4, Fill = null, Border = new(4, Palette.Rule) }));
    }

    /// <summary>Shows the progress of the research. The bar is full and yellow while a level waits to be claimed.</summary>
    public void ShowProgress(DexEntry entry)
    {
        if (entry.IsAtMaxLevel)
            progressBarView.SetupCompleteView(MaxLevel);
        else
            progressBarView.SetUp(entry.LevelProgressionValue, entry.LevelProgressionMaxValue);
        if (entry.HasLevelUpToClaim)
            SetProgressBarReadyToClaim();
        else
            SetProgressBarNormal();
    }

    public void SetProgressBarReadyToClaim()
    {
        (bar.Fill, bar.Light) = readyToClaim;
        progressBarView.SetupCompleteView("");
    }

    public void SetProgressBarNormal() => (bar.Fill, bar.Light) = normal;

    private Element Slot(Shape ground, Picture? picture = null)
    {
        var slot = new Element("Slot") { Size = new(slotSize), Components = { ground } };
        if (picture is not null)
            slot.Children.Add(new Element("Reward") { Margin = slotSize / 10, Components = { picture } });
        return slot;
    }
}
