namespace Nimbara.Tutorial;

/// <summary>Waits until a mission has been introduced.</summary>
public sealed class TutorialComponentCutscene : TutorialComponent
{
    /// <summary>The cut-scene that introduces it.</summary>
    public string CutsceneName { get; init; } = "";

    protected override void BeginTutorialStep() => Listening.Add<CoreMissionIntroCompleteEvent>(e =>
    {
        if (e.MissionModel?.IntroCutscene?.Name == CutsceneName)
            Complete();
    });
}
