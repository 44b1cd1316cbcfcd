namespace Nimbara.Tutorial;

/// <summary>Ends its step with the next press, wherever it is.</summary>
public sealed class TutorialComponentTapAnywhere : TutorialComponent
{
    /// <summary>The part of its element that the step is about, if it is about a part. Without that, the step is over.</summary>
    public string Part { get; init; } = "";

    protected override void BeginTutorialStep()
    {
        InputManager.OnTapAnywhere += OnTap;
        if (Part.Length > 0 && Owner.Find(part => part.Name == Part) is null)
            Complete();
    }

    protected override void ExitTutorialStep() => InputManager.OnTapAnywhere -= OnTap;

    protected override void OnDestroyed()
    {
        InputManager.OnTapAnywhere -= OnTap;
        base.OnDestroyed();
    }

    private void OnTap() => Complete();
}
