namespace Nimbara.Tutorial;

/// <summary>Ends its step when the player is in a part of the game, or at once when they are there.</summary>
public sealed class TutorialComponentGameMode : TutorialComponent
{
    public GameMode GameMode { get; init; } = GameMode.MERGE;

    /// <summary>The camera comes near, and stays there, while the player sends the drone.</summary>
    private bool HoldsZoom => StepType is TutorialStepType.DRONE_OPEN
        && SequenceID is TutorialSequenceID.WELLNESS_MAKE_GENERATOR_SEQUENCE or TutorialSequenceID.WELLNESS_GAME_SEQUENCE or TutorialSequenceID.CREATURE_RESEARCH_SEQUENCE;

    public void CheckIfAlreadyInGameMode()
    {
        if (Scenes.Get<GameModeManager>()?.CurrentGameMode == GameMode)
            Complete();
    }

    protected override void BeginTutorialStep()
    {
        if (HoldsZoom)
            EventManager.TriggerEvent(new AnimateOrbitZoomEvent(AnimateOrbitZoomEvent.Usual, 0.2f, lockZoom: true));
        Listening.Add<CoreChangeGameModeEvent>(e =>
        {
            if (e.GameMode == GameMode)
                Complete();
        });
        CheckIfAlreadyInGameMode();
    }

    protected override void ExitTutorialStep()
    {
        if (HoldsZoom)
            EventManager.TriggerEvent(new LockOrbitZoomFeatureEvent(false));
    }
}
