namespace Drennic.Merge;

/// <summary>Owns the merge board: brings it up with all that lives on it, and saves it.</summary>
public sealed class MergeGridManager : Component
{
    private const string LogTag = "<color=yellow>[MergeGridManager]</color>";

    private readonly Subscriptions subscriptions = new();
    private readonly List<MergeGridController> mergeGrids = [];

    /// <summary>Boards that are to be saved when the frame ends. A single merge asks for it several times.</summary>
    private readonly HashSet<int> unsavedGrids = [];

    private MergeItemProgressionHandler? progression;
    private MergeContent? content;

    /// <summary>The parent of the board's view. Null for a board that is played unseen.</summary>
    public SceneObject? MergeGridCanvas { get; set; }

    public ItemStorageManager? ItemStorageManager { get; set; }

    public MergeTaskManager? MergeTaskManager { get; set; }

    public IReadOnlyList<MergeGridController> GetMergeGridControllers => mergeGrids;

    public MergeGridModel MergeGridDefinition => Content.MergeGridModel;

    private MergeContent Content => content ??= AuthoredContent.Instance?.Merge ?? MergeContent.Load();

    public void Initialize()
    {
        var board = MergeGridDefinition;
        progression = new MergeItemProgressionHandler();
        progression.Initialize();
        CreateMergeGrid(board);
        progression.LoadProgression(board.AvailableMergeTrees);

        if (ItemStorageManager is null)
            Log.Error("ItemStorageManager is null on MergeGridManager");
        if (MergeTaskManager is null)
            Log.Error("MergeTaskManager is null on MergeGridManager");
        ItemStorageManager?.Initialize(board, Content.DeprecationMap);
        ItemStorageManager?.Bind();
        MergeTaskManager?.Initialize(board.MergeTreeModelList, ItemStorageManager, Content.DeprecationMap);
        EventManager.TriggerEvent(new MergeGridSetupEvent(board.MergeTreeModelList, Content.DeprecationMap));
    }

    /// <summary>Builds a board. It takes the place and the items of the one that is there, because two would both answer every event.</summary>
    public void CreateMergeGrid(MergeGridModel model)
    {
        RemoveMergeGrids();
        var controller = new MergeGridController { IsShown = MergeGridCanvas is not null };
        controller.Initialize(model);
        mergeGrids.Add(controller);
        controller.LoadItemsOnGrid(FindSavedGrid(), Content.DeprecationMap);
        if (MergeGridCanvas is not null && Assets.Build(model.MergeGridViewAsset) is { } board)
        {
            MergeGridCanvas.AddChild(board);
            if (board.GetInChildren<MergeGridView>(includeInactive: true) is { } view)
                controller.BindView(view);
        }

        controller.ItemStorageManager = ItemStorageManager;
        // What ended while the game was closed ends now.
        OperationScheduler.UpdateSchedule();
    }

    public async Task SaveGrid(int gridId)
    {
        if (gridId < 0 || gridId >= mergeGrids.Count)
        {
            Log.Error($"{LogTag} MergeSaveGridEvent ID is out-of-range [{gridId}]");
            return;
        }

        if (GameStateManager.Instance is not { } game)
            return;
        game.MergeGridState = mergeGrids[gridId].MergeGrid.ExportGrid();
        await game.MergeGridState.Save().ConfigureAwait(false);
    }

    protected override void OnEnabled()
    {
        if (GameStateManager.Instance is { } game)
            game.OnExitSave += OnExitSave;
        subscriptions.Add<MergeLoadGridEvent>(e => mergeGrids[0].LoadItemsOnGrid(e.SaveData, Content.DeprecationMap));
        subscriptions.Add<MergeExportGridEvent>(_ => DebugMergeGrids.Current.AddGrid(mergeGrids[0].MergeGrid.ExportGrid()));
        subscriptions.Add<MergeSaveGridEvent>(OnSaveGrid);
    }

    protected override void OnLateUpdate() => SaveUnsavedGrids();

    protected override void OnDisabled()
    {
        if (mergeGrids.Count > 0 && StoreService.Instance is not null)
            EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        SaveUnsavedGrids();
        if (GameStateManager.Instance is { } game)
            game.OnExitSave -= OnExitSave;
        subscriptions.End();
    }

    protected override void OnDestroyed()
    {
        ItemStorageManager?.Unbind();
        progression?.Destroy();
        mergeGrids.ForEach(board => board.Destroy());
    }

    private void RemoveMergeGrids()
    {
        foreach (var board in mergeGrids)
        {
            EventManager.TriggerEvent(new MergeItemDeselectEvent());
            GameStateManager.Instance?.MergeGridState = board.MergeGrid.ExportGrid();
            foreach (var tile in board.MergeGrid.Tiles)
                tile.Item.Clear(resetStartPosition: true);
            board.Destroy();
            // Now, so that the player leaves the old board before the new one opens.
            board.View?.Owner.DestroyNow();
        }

        mergeGrids.Clear();
    }

    private MergeGridState? FindSavedGrid()
    {
        if (DebugMergeGrids.Current is { InitializeWithTestGrid: true } tests)
            return tests.GetInitializationTestGrid();
        if (GameStateManager.Instance is { } game)
            return game.MergeGridState;
        Log.Warning("GameStateManager not found.");
        return null;
    }

    private void SaveUnsavedGrids()
    {
        foreach (var gridId in unsavedGrids)
            _ = SaveGrid(gridId);
        unsavedGrids.Clear();
    }

    /// <summary>The player may leave before there is a board.</summary>
    private Task OnExitSave() => mergeGrids.Count > 0 ? SaveGrid(0) : Task.CompletedTask;

    private void OnSaveGrid(MergeSaveGridEvent e)
    {
        if (StoreService.Instance is null)
            Log.Warning($"{LogTag} StoreService is uninitialized. State will not be saved or loaded.");
        else
            unsavedGrids.Add(e.GridId);
    }
}
