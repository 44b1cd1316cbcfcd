namespace Nimbara.StateManagement;

// The player may never come back to a program that lost the focus, so it saves first.
public sealed partial class GameStateManager
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    public delegate Task ExitSaveHandler();

    /// <summary>Saves what a feature keeps in memory. Called on another thread, while the main thread waits.</summary>
    public event ExitSaveHandler? OnExitSave;

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
            return;
        var saved = Task.CompletedTask;
        var thread = new Thread(() => saved = SaveOnExitAsync()) { Name = "Exit save", IsBackground = true };
        thread.Start();
        if (!thread.Join(patience))
            Log.Warning("Could not save grid within timeout");
        App.HoldOpen(WhenWritten(saved));
    }

    /// <summary>Ends when all handlers are done; what goes wrong in one of them is logged.</summary>
    public Task SaveOnExitAsync() =>
        Task.WhenAll(OnExitSave?.GetInvocationList().Cast<ExitSaveHandler>().Select(Save) ?? []);

    private static async Task Save(ExitSaveHandler handler)
    {
        try
        {
            await handler().ConfigureAwait(false);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The device refuses it. The store has logged that, and the player is told.
        }
        catch (Exception exception)
        {
            Log.Exception(exception, LogTag);
        }
    }

    private async Task WhenWritten(Task saved)
    {
        await saved.ConfigureAwait(false);
        if (StoreService.Instance is { } store)
            await store.WhenSaved().ConfigureAwait(false);
        foreach (var repository in RemoteSaveRepositories)
            await repository.SendWaiting().ConfigureAwait(false);
    }
}
