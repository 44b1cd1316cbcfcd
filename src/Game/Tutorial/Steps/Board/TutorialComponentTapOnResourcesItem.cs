using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Reminds a player without energy, or without room, of what lies on the board to be collected.</summary>
public sealed class TutorialComponentTapOnResourcesItem : TutorialBoardComponent
{
    private Routine? pointing;

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridResourceItemFoundEvent>(e => pointing ??= Run(PointOut(e.TilePosition)));
        Listening.Add<MergeGridUpdatedEvent>(_ => ResetView());
        Listening.Add<CurrencyAddEvent>(_ => ResetView());
        Listening.Add<MergeViewDisabledEvent>(_ => ResetView());
    }

    protected override void ExitTutorialStep() => ResetView();

    private static IEnumerator PointOut(Vector3 place)
    {
        yield return Wait.Seconds(MergeGameConfig.Current.InactiveTimeoutSec);
        EventManager.TriggerEvent(new TutorialShowPointerEvent(asFinger: true, place, default, animate: true));
    }

    private void ResetView()
    {
        if (pointing is null)
            return;
        pointing.Stop();
        pointing = null;
        HideFinger();
    }
}
