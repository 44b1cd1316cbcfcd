namespace Nimbara.UI.PopUps;

/// <summary>Asks which of two games stays, the one on this device or the one in the account.</summary>
public sealed class TwoGamesPopUp : StartScreenPopUp
{
    public required IReadOnlyDictionary<AccountMergeStrategy, PushButton> Strategies { get; init; }

    /// <summary>Null until the player has chosen.</summary>
    public AccountMergeStrategy? Choice { get; private set; }

    protected override void OnEnabled()
    {
        Choice = null;
        foreach (var (strategy, button) in Strategies)
            button.Clicked.Add(() => Choice ??= strategy);
    }

    protected override void OnDisabled()
    {
        foreach (var button in Strategies.Values)
            button.Clicked.Clear();
    }
}
