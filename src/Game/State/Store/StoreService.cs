namespace Nimbara.Store;

/// <summary>
/// Keeps the player's records on the device and in the cloud. If a record is saved again before it was written, only the
/// newest version is. All records that wait are written together.
/// </summary>
// Last in a frame, because the board saves itself in its late update.
[ExecutionOrder(int.MaxValue)]
public sealed partial class StoreService : Trelvane.Core.Storage.StoreService
{
    private const string LogTag = "<color=orange>[StoreService]</color>";

    /// <summary>Every envelope carries this as its schema, and is recognised by it.</summary>
    private const string SchemaVersion = "Unknown";

    private readonly List<AStateRepository> remoteRepositories = [];
    private readonly List<AStateRepository> localRepositories = [];

    /// <summary>Held while something is written or deleted.</summary>
    private readonly SemaphoreSlim writing = new(1, 1);

    private string gameVersion = "";

    public static new StoreService? Instance => Trelvane.Core.Storage.StoreService.Instance as StoreService;

    public void Initialize(IEnumerable<AStateRepository> repositories)
    {
        gameVersion = App.Version;
        foreach (var repository in repositories)
        {
            switch (repository.RepositoryType)
            {
                case RepositoryType.Local:
                    localRepositories.Add(repository);
                    break;
                case RepositoryType.Remote:
                    remoteRepositories.Add(repository);
                    break;
                case RepositoryType.Dev:
                    break;
                default:
                    Log.Error($"{LogTag}: State Repository does not have an assigned type, and will not be used: {repository.GetType().FullName}");
                    break;
            }
        }
    }

    /// <summary>For all repositories of this type, whoever made them.</summary>
    public void SetSavingAllowed(RepositoryType type, bool isAllowed) =>
        (type is RepositoryType.Remote ? remoteRepositories : localRepositories).ForEach(repository => repository.SetSavingAllowed(isAllowed));

    protected override void OnDestroyed()
    {
        EndFrame();
        App.HoldOpen(WhenSaved());
        base.OnDestroyed();
    }

    /// <summary>Deletes every record everywhere, and drops what was still to be saved.</summary>
    public override async Task DeleteAllState()
    {
        await writing.WaitAsync();
        try
        {
            foreach (var repository in remoteRepositories.Concat(localRepositories))
                await repository.DeleteAllState();
        }
        finally
        {
            DropWaiting();
            writing.Release();
        }
    }
}
