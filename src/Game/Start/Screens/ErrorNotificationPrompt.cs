namespace Nimbara;

/// <summary>Tells the player what went wrong while the game was loading, and offers a restart.</summary>
public sealed class ErrorNotificationPrompt : Component
{
    public required Label MessageText { get; init; }

    public required Button RestartButton { get; init; }

    /// <summary>Every further message is added below the others.</summary>
    public void Show(string message)
    {
        if (!this.Exists())
            return;
        Owner.Active = true;
        MessageText.Text = $"{MessageText.Text}\n\n<b>Error Details</b>\n{message}".TrimStart();
    }

    protected override void OnCreated()
    {
        MessageText.Text = "";
        RestartButton.Clicked.Add(static () => SceneLoader.ResetApplication(0));
    }
}
