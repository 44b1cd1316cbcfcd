namespace Drennic.Merge;

/// <summary>Whole boards to test on.</summary>
public sealed class DebugMergeGrids
{
    /// <summary>The authored boards; the first one is that of a new game.</summary>
    private static readonly string[] authored = ["first-day", "test-boards/full-board", "test-boards/all-generators", "test-boards/chests-and-bubbles"];

    /// <summary>Read on first use.</summary>
    public List<MergeGridDefinition> MergeGrids
    {
        get => field ??= [.. authored.Select(static name => Definitions.Read<MergeGridDefinition>($"merge/{name}"))];
        init;
    }

    /// <summary>The game starts on one of them in place of the saved board.</summary>
    public bool InitializeWithTestGrid { get; set; }

    public int InitializationTestGridIndex { get; set; }

    public void AddGrid(MergeGridState saveData) => MergeGrids.Add(new MergeGridDefinition { data = saveData });

    /// <summary>Adds the board as it is now.</summary>
    public void ExportCurrentGrid() => EventManager.TriggerEvent(new MergeExportGridEvent());

    public void LoadGrid(int index) => MergeGrids[index].LoadGrid();

    public MergeGridState? GetInitializationTestGrid() => MergeGrids.ElementAtOrDefault(InitializationTestGridIndex)?.data;
}
