using System.Collections;

namespace Nimbara.StateManagement;

// Developers may begin with a snapshot instead of the progress that is stored.
public sealed partial class InitGameState
{
    public const string CONTINUE_GAME = "Continue";
    public const string NEW_GAME = "New Game";

    /// <summary>Where developers choose what to load.</summary>
    public LoadGamePopup? LoadGamePopup { get; init; }

    /// <summary>The snapshots that they can choose.</summary>
    public List<GameStateExports> GameStateExportLists { get; init; } = [];

    /// <summary>Asks the server whether a player has developers' rights. Without it nobody has.</summary>
    public Func<IAuthUser, Task<bool>>? IsSuperUser { get; init; }

    private static bool IsPermanentAccount => AuthService.Instance?.User is { IsAnonymous: false };

    private static bool IsSigningIn => AuthService.Instance?.Operation.State == AuthOperation.OpState.Busy;

    private async Task<bool> HasDeveloperRights()
    {
        if (IsSuperUser is null || !IsPermanentAccount)
            return false;
        try
        {
            return await IsSuperUser(AuthService.Instance!.User!);
        }
        catch (Exception exception)
        {
            Log.Warning($"{GameInitTag}: The player's rights are not known, so there are none. {exception.Message}");
            return false;
        }
    }

    private IEnumerator LetDeveloperChoose(LoadGamePopup menu)
    {
        string? choice = null;
        menu.LoadOptions([CONTINUE_GAME, NEW_GAME, .. GameStateExportLists.SelectMany(list => list.StateExports).Select(export => export.id)]);
        menu.OnLoadOption += Choose;
        menu.Owner.Active = true;
        yield return Wait.Until(() => choice is not null);
        menu.OnLoadOption -= Choose;
        menu.Owner.Active = false;

        Log.Info($"{GameInitTag}: Load game state {choice}");
        yield return choice switch
        {
            "" or CONTINUE_GAME => LoadState(),
            NEW_GAME => LoadNewGame(),
            _ => LoadSnapshot(choice!),
        };

        void Choose(string option) => choice = option;
    }

    /// <summary>Signs out first: saved to the account, an empty game would cost the player their progress.</summary>
    private IEnumerator LoadNewGame()
    {
        AuthService.Instance?.BeginLogOut();
        EventManager.TriggerEvent(new CoreAuthLogoutEvent());
        yield return Wait.Seconds(0.1);
        yield return Wait.Until(static () => !IsSigningIn);
        if (IsPermanentAccount)
        {
            Log.Error($"{GameInitTag}: The player could not be signed out, so there is no new game.");
            yield return LoadState();
        }
        else
        {
            yield return Manager.LoadNewGame();
        }
    }

    /// <summary>What the snapshot does not replace stays as it was stored.</summary>
    private IEnumerator LoadSnapshot(string name)
    {
        yield return LoadState();
        if (Status != StepStatus.FAILED)
            yield return Manager.LoadSnapshot(name);
    }
}
