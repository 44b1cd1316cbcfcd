using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>A step that points at something whenever the player hesitates, and waits for nothing.</summary>
public abstract class TutorialReminder : TutorialBoardComponent
{
    private Routine? pointing;

    protected bool IsPointing => pointing is not null;

    /// <summary>Points, unless it already does.</summary>
    protected void Remind(IEnumerator point) => pointing ??= Run(point);

    protected void ResetView()
    {
        if (pointing is null)
            return;
        pointing.Stop();
        pointing = null;
        HideFinger();
    }

    protected override void ExitTutorialStep() => ResetView();
}
