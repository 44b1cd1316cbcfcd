namespace Nimbara.Tutorial;

/// <summary>Waits until the player is past a mission, and the next one has been introduced.</summary>
public sealed class TutorialComponentCheckIfMissionStarted : TutorialComponent
{
    public string MissionId { get; init; } = "";

    protected override void BeginTutorialStep()
    {
        Listening.Add<CoreMissionIntroCompleteEvent>(_ => Check());
        Check();
    }

    private void Check() => EventManager.TriggerEvent(new CoreCheckIfCertainMissionPassedEvent(MissionId, isPassed =>
    {
        if (isPassed)
            Complete();
    }));
}
