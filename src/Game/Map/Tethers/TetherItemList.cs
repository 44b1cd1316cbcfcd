namespace Nimbara.Maps.POI;

/// <summary>All tether items that exist.</summary>
public sealed class TetherItemList
{
    public List<TetherItemModel> TetherItems { get; init; } = [];

    public TetherItemModel? GetItemByID(string? id) => TetherItems.Find(item => item.TetherItemID == id);

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static TetherItemList Load()
    {
        var tables = Definitions.Read<Drops>("map/tether-drops").DropTables;
        return Definitions.Read<TetherItemList>("map/tether-items", DefinitionReference.To(tables, static table => table.ID));
    }

    private sealed class Drops
    {
        public List<DropTableModel> DropTables { get; init; } = [];
    }
}
