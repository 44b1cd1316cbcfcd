namespace Nimbara.Tutorial;

/// <summary>Waits until a mission has been told of.</summary>
public sealed class TutorialComponentCutscene : TutorialComponent
{
    /// <summary>In which it is told.</summary>
    public string CutsceneName { get; init; } = "";

    protected override void BeginTutorialStep() => Listening.Add<CoreMissionIntroCompleteEvent>(e =>
    {
        if (e.MissionModel?.IntroCutscene?.Name == CutsceneName)
            Complete();
    });
}
