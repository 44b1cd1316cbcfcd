namespace Nimbara.Initialization;

/// <summary>Makes room as soon as a start screen asks something of the player.</summary>
public sealed class MainMenuLoadingBar : Component
{
    public required Group CanvasGroup { get; init; }

    public float FadeDuration { get; init; } = 0.5f;

    protected override void OnCreated() => EventManager.SubscribeOnce<MainMenuLoadedEvent>(FadeOut);

    private void FadeOut(MainMenuLoadedEvent e) => CanvasGroup.FadeTo(0, FadeDuration);
}
