using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Shows something about the element that it sits on, as soon as that can be seen.</summary>
public abstract class TutorialPresentation : TutorialComponent
{
    protected abstract IEnumerator Show();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (HasEnteredStep)
            EnterTutorialStep();
    }

    protected override void EnterTutorialStep()
    {
        if (!Owner.IsActiveInScene)
            return;
        StopRoutines();
        Run(Show());
    }
}
