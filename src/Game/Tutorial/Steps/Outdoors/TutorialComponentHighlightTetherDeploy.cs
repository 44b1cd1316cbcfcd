using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at what the player can leave at a place. Sits on the place's card.</summary>
public sealed class TutorialComponentHighlightTetherDeploy : TutorialPresentation
{
    private const string Deploy = "Deploy";

    private PopupDisplay? display;

    protected override IEnumerator Show()
    {
        yield return Wait.Seconds(0.25);
        if (Owner.Find(static part => part is { Name: Deploy, IsActiveInScene: true }) is not Element deploy)
            yield break;
        display = Owner.GetInParents<PopupDisplay>();
        display?.SetCloseButtonActive(false);
        Darken(deploy);
        PointAt(deploy);
        Say(default, deploy);
    }

    protected override void ExitTutorialStep()
    {
        display?.SetCloseButtonActive(true);
        RemoveDarkening();
        HideFinger();
    }
}
