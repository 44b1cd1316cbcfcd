namespace Drennic.Merge;

/// <summary>The saved board, as columns of rows of tiles.</summary>
public sealed class MergeGridState : FeatureState<V1.MergeGrid>
{
    public List<Col> col { get; set; } = [];

    public override V1.MergeGrid ToProtoBufV1() => new()
    {
        col = [.. col.Select(column => new V1.MergeGrid.Col { Row = [.. column.Row.Select(Write)] })],
    };

    private static V1.Tile Write(TileState tile) => new()
    {
        TileStatus = (int)tile.TileStatus,
        Item = tile.IsEmpty ? null : new(tile.Item!) { Position = (V1.Vector2Int)tile.Item!.Position },
    };
}
