namespace Nimbara.StateManagement;

/// <summary>
/// Remembers, while one of two games takes the other one's place, which one is to stay: whatever ends the program then,
/// the next start finishes what the player chose.
/// </summary>
/// <param name="Strategy">What the player chose.</param>
/// <param name="PreviousUser">Who was signed in before; as long as they still are, nothing has happened yet.</param>
internal sealed record UnfinishedMerge(AccountMergeStrategy Strategy, string PreviousUser)
{
    private static string FilePath => Path.Combine(App.DataFolder, "account-merge.json");

    /// <summary>What is left to do for who is signed in now, or null.</summary>
    public static UnfinishedMerge? Find(IAuthUser? user)
    {
        if (JsonFile.Read<UnfinishedMerge>(FilePath) is not { } merge)
            return null;
        if (user is { IsAnonymous: false } && user.UserId != merge.PreviousUser)
            return merge;
        Forget();
        return null;
    }

    public void Remember() => JsonFile.Write(FilePath, this);

    public static void Forget() => File.Delete(FilePath);
}
