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

    /// <summary>If that fails, the merge goes on all the same.</summary>
    public void Remember() => Disk.Try(() => JsonFile.Write(FilePath, this), "What the player chose could not be noted");

    /// <summary>If that fails, the next start repeats the merge.</summary>
    public static void Forget() => Disk.Try(static () => WholeFile.Delete(FilePath), "The note of what the player chose stays");
}
