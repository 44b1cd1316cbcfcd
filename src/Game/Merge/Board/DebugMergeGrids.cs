namespace Drennic.Merge;

/// <summary>Whole boards to test on.</summary>
public sealed class DebugMergeGrids : SingletonAsset<DebugMergeGrids>
{
    /// <summary>The names of the authored boards; the first one is that of a new game.</summary>
    public IReadOnlyList<string> Boards { get; init; } = [];

    /// <summary>The authored boards, and those that were exported since the program started.</summary>
    public List<MergeGridDefinition> MergeGrids => field ??= [.. Boards.Select(static name => Definitions.Read<MergeGridDefinition>($"merge/{name}"))];

    /// <summary>The game starts on one of them in place of the saved board.</summary>
    public bool InitializeWithTestGrid { get; set; }

    public int InitializationTestGridIndex { get; set; }

    public void AddGrid(MergeGridState saveData) => MergeGrids.Add(new MergeGridDefinition { id = $"exported-{MergeGrids.Count - Boards.Count + 1}", data = saveData });

    /// <summary>Adds the board as it is now.</summary>
    public void ExportCurrentGrid() => EventManager.TriggerEvent(new MergeExportGridEvent());

    public void LoadGrid(int index) => MergeGrids[index].LoadGrid();

    public MergeGridState? GetInitializationTestGrid() => MergeGrids.ElementAtOrDefault(InitializationTestGridIndex)?.data;
}
