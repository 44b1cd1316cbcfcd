namespace Nimbara.StateManagement;

/// <summary>
/// Notes on disk which of two games the player chose to keep. If the program ends before the other one is replaced, the
/// next start finishes the job.
/// </summary>
/// <param name="Strategy">What the player chose.</param>
/// <param name="PreviousUser">Who was signed in before. If they still are, the merge never began.</param>
internal sealed record UnfinishedMerge(AccountMergeStrategy Strategy, string PreviousUser)
{
    private static string FilePath => Path.Combine(App.DataFolder, "account-merge.json");

    /// <summary>The merge that is left to finish for whoever is signed in, or null.</summary>
    public static UnfinishedMerge? Find(IAuthUser? user)
    {
        if (JsonFile.Read<UnfinishedMerge>(FilePath) is not { } merge)
            return null;
        if (user is { IsAnonymous: false } && user.UserId != merge.PreviousUser)
            return merge;
        Forget();
        return null;
    }

    public void Remember() => Try(() => JsonFile.Write(FilePath, this));

    public static void Forget() => Try(static () => WholeFile.Delete(FilePath));

    /// <summary>Without the note, the merge goes on all the same, and with a stale one the next start repeats it.</summary>
    private static void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FilePath} stays as it was: {exception.Message}");
        }
    }
}
