using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Reminds a player without energy, or without room, of what lies on the board to be collected.</summary>
public sealed class TutorialComponentTapOnResourcesItem : TutorialReminder
{
    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridResourceItemFoundEvent>(e => Remind(PointOut(e.TilePosition)));
        Listening.Add<MergeGridUpdatedEvent>(_ => ResetView());
        Listening.Add<CurrencyAddEvent>(_ => ResetView());
        Listening.Add<MergeViewDisabledEvent>(_ => ResetView());
    }

    private static IEnumerator PointOut(Vector3 place)
    {
        yield return Wait.Seconds(MergeGameConfig.Current.InactiveTimeoutSec);
        EventManager.TriggerEvent(new TutorialShowPointerEvent(asFinger: true, place, default, animate: true));
    }
}
