namespace Nimbara.Tutorial;

/// <summary>Ends its step with the next press, wherever it is.</summary>
public sealed class TutorialComponentTapAnywhere : TutorialComponent
{
    protected override void BeginTutorialStep() => InputManager.OnTapAnywhere += OnTap;

    protected override void ExitTutorialStep() => InputManager.OnTapAnywhere -= OnTap;

    protected override void OnDestroyed()
    {
        InputManager.OnTapAnywhere -= OnTap;
        base.OnDestroyed();
    }

    private void OnTap() => Complete();
}
