namespace Drennic.Merge;

/// <summary>All that is authored for the merge board, with its parts joined.</summary>
public sealed class MergeContent
{
    internal MergeContent(MergeGridModel mergeGridModel, DeprecationMap deprecationMap) =>
        (MergeGridModel, DeprecationMap) = (mergeGridModel, deprecationMap);

    public MergeGridModel MergeGridModel { get; }

    public DeprecationMap DeprecationMap { get; }

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static MergeContent Load()
    {
        var trees = Definitions.Read<MergeTreeModelList>("merge/merge-trees", DropTableCatalogue.Reference());
        var missingItem = Definitions.Read<ItemModel>("merge/missing-item");
        var items = trees.MergeTrees.SelectMany(tree => tree.MergeItems).Append(missingItem);
        var firstDay = Definitions.Read<MergeGridDefinition>("merge/first-day");

        var itemById = DefinitionReference.To(items, item => item.ItemID);
        return new MergeContent(
            Definitions.Read<MergeGridModel>("merge/board", itemById,
                DefinitionReference.To([trees], _ => "merge-trees"), DefinitionReference.To([firstDay], board => board.id)),
            Definitions.Read<DeprecationMap>("merge/replacements", itemById));
    }
}
