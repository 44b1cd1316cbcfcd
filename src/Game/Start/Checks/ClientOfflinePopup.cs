namespace Nimbara.UI.PopUps;

/// <summary>The game cannot start without a connection; the player can try again.</summary>
public sealed class ClientOfflinePopup : Component
{
    public required Button RestartButton { get; init; }

    protected override void OnStarted() => RestartButton.Clicked.Add(() => SceneLoader.ResetApplication(0));
}
