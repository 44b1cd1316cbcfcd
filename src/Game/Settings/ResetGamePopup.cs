namespace Nimbara.UI.PopUps;

/// <summary>Resets the game after the player has typed a word to confirm it.</summary>
public sealed class ResetGamePopup : Component
{
    private const string Word = "delete";
    private const float FadeTime = 0.5f;

    public required TextField DeleteInputField { get; init; }

    public required Button DeleteButton { get; init; }

    /// <summary>Covers the whole screen.</summary>
    public required Graphic BlackFade { get; init; }

    protected override void OnCreated() => DeleteButton.Clicked.Add(OnDeletePressed);

    protected override void OnStarted()
    {
        DeleteInputField.Changed += Check;
        Check(DeleteInputField.Text);
        DeleteInputField.Focus();
    }

    private void Check(string text) => DeleteButton.Interactable = text.ToLowerInvariant() == Word;

    private void OnDeletePressed()
    {
        if (BlackFade.TakesTouches)
            return;
        BlackFade.TakesTouches = true;
        // From here on there is no way back.
        Owner.Add(new BackKey(static () => { }));
        BlackFade.ColorTo(Color.Black, FadeTime).RealTime()
            .OnCompleted(static () => EventManager.TriggerEvent(new CoreResetGameEvent()));
    }
}
