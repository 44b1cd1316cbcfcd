/*
 * Saves the merge board as a list of columns, each with its list of tiles. Loading walks both
 * lists in order, so a tile's place follows from its indexes and reordering either list would move
 * items that have no saved position.
 */
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The merge board, as columns of rows of tiles.</summary>
[ProtoContract]
public sealed class MergeGrid : Extensible, IStateMessage<MergeGridState>
{
    [ProtoMember(1)]
    public List<Col> col { get; set; } = [];

    /// <summary>
    /// The column index is x and the row index y: the second tile of the third column gets place
    /// (2, 1).
    /// </summary>
    public MergeGridState ToClientState() => new()
    {
        col = [.. col.Select((column, x) => new Drennic.Merge.Col { Row = [.. column.Row.Select((tile, y) => Read(tile, new(x, y)))] })],
    };

    /// <summary>
    /// A saved position wins over the place in the lists. An empty tile keeps its status and gets
    /// no item.
    /// </summary>
    private static TileState Read(Tile tile, Engine.Vector2Int place)
    {
        var state = new TileState { TileStatus = (TileStatus)tile.TileStatus };
        if (tile.Item is { } item)
            state.Item = new ItemState(item) { Position = item.Position is { } position ? (Engine.Vector2Int)position : place };
        return state;
    }

    [ProtoContract]
    public sealed class Col : Extensible
    {
        [ProtoMember(1)]
        public List<Tile> Row { get; set; } = [];
    }
}

[ProtoContract]
public sealed class Tile : Extensible
{
    /// <summary>Absent on an empty tile.</summary>
    [ProtoMember(1)]
    public ItemStateData? Item { get; set; }

    [ProtoMember(2)]
    public int TileStatus { get; set; }
}
