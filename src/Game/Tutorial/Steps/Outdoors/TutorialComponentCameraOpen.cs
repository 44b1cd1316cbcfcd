using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when the player looks through the phone's camera, unless it is not allowed to, or it is too dark.</summary>
public sealed class TutorialComponentCameraOpen : TutorialComponent
{
    private static bool IsLooking => Scenes.Get<GameModeManager>()?.CurrentGameMode is GameMode.AR
        && ArCamera.IsAllowed && Scenes.Get<TutorialView>()?.CanSee(null) == true;

    protected override void BeginTutorialStep() => Run(Watch());

    private IEnumerator Watch()
    {
        // A warning may be about to open.
        for (var looks = 0; looks < 2; looks = IsLooking ? looks + 1 : 0)
            yield return Wait.Seconds(0.5);
        Complete();
    }
}
