namespace Nimbara.CreatureWellness;

/// <summary>The content of healing flights.</summary>
public sealed class CreatureWellnessModel : Model
{
    public required CreatureWellnessDropTableModel CreatureWellnessDropTableModel { get; init; }

    public required MergeTreeModel WellyMergeTreeModel { get; init; }

    public Reward CreatureWellnessRewardForScanningEachNode => GameParameters.Current.CreatureWellnessConfig.RewardForScanningEachNode;

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static CreatureWellnessModel Load() => new()
    {
        CreatureWellnessDropTableModel = Definitions.Read<CreatureWellnessDropTableModel>("research/wellness-drops", DropTableCatalogue.Reference()),
        WellyMergeTreeModel = MergeContent.Load().MergeGridModel.GetMergeTree("wellies") ?? throw new DefinitionException("merge-trees: there are no wellies."),
    };

    /// <summary>How much health one finished welly gives.</summary>
    public int GetHealScorePerScan() => (int)(WellyMergeTreeModel.GetMergeItemByLevel(WellyMergeTreeModel.HightestLevelofMergeTree)?.ResourceAmount.Value ?? 0);
}
