using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at the button that completes the mission.</summary>
public sealed class TutorialComponentClaimMissionReward : TutorialPresentation
{
    protected override IEnumerator Show()
    {
        yield return Wait.Seconds(0.1);
        RemoveDarkening();
        PointAt(Element);
    }

    protected override void ExitTutorialStep() => HideFinger();
}
