using System.Collections;

namespace Nimbara.UI.PopUps;

/// <summary>A screen that the player sees before the game begins. It comes up over a blurred still of what was there.</summary>
public abstract class StartScreenPopUp : Component
{
    public Backdrop? BlurEffect { get; init; }

    public SceneObject? Panel { get; init; }

    protected override void OnCreated()
    {
        if (Panel is not null)
            Panel.Active = false;
    }

    protected override void OnStarted() => Run(ShowPanel());

    private IEnumerator ShowPanel()
    {
        yield return Wait.EndOfFrame;
        // The loading bar makes room now, so that it is not in the blurred picture of the screen.
        EventManager.TriggerEvent(new MainMenuLoadedEvent());
        BlurEffect?.Capture();
        yield return Wait.EndOfFrame;
        if (Panel is not null)
            Panel.Active = true;
    }
}
