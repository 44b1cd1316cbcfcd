namespace Drennic.Merge;

/// <summary>All drop tables of the game: those of the board, and those that other features roll.</summary>
public sealed class DropTableCatalogue
{
    public List<DropTableModel> DropTables { get; init; } = [];

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static IReadOnlyList<DropTableModel> Load() => Definitions.Read<DropTableCatalogue>("merge/drop-tables").DropTables;

    /// <summary>Lets a definition name a table by its id.</summary>
    public static DefinitionReference Reference() => DefinitionReference.To(Load(), static table => table.ID);
}
