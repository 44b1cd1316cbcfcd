using System.Collections;

namespace Nimbara.StateManagement;

// A player who has continued one game on two devices chooses which of the two to keep.
public sealed partial class InitGameState
{
    private UnfinishedMerge? settled;

    public TwoGamesPopUp? TwoGamesPopUp { get; init; }

    private IEnumerator SettleTwoGames()
    {
        if (TwoGamesPopUp is null || UnfinishedMerge.Find(AuthService.Instance?.User) is not null)
            yield break;
        var search = HaveTwoGames();
        yield return search;
        if (!search.Result)
            yield break;
        TwoGamesPopUp.Owner.Active = true;
        yield return Wait.Until(() => TwoGamesPopUp.Choice is not null);
        settled = new UnfinishedMerge(TwoGamesPopUp.Choice!.Value, "");
        settled.Remember();
        TwoGamesPopUp.Owner.Active = false;
    }

    private static async Task<bool> HaveTwoGames()
    {
        foreach (var repository in Manager.RemoteSaveRepositories)
        {
            if (await repository.HasTwoGames())
                return true;
        }

        return false;
    }
}
