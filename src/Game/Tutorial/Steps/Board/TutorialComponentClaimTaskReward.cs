using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at an order that is ready, until one is handed in.</summary>
public sealed class TutorialComponentClaimTaskReward : TutorialBoardComponent
{
    private const float InstructionDepth = 2.2f;

    private MergeTaskController? shown;

    /// <summary>Whether the step only points, without darkening or words.</summary>
    private bool OnlyPoints => Step?.Arg1 == "onlyFinger";

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeTaskReadyEvent>(_ => Run(Look()));
        // The items that the order needs may have been merged into others.
        Listening.Add<MergeGridUpdatedEvent>(_ => Run(Look()));
        Listening.Add<MergeTaskCompleteEvent>(_ => Complete());
    }

    protected override void EnterTutorialStep()
    {
        shown = null;
        Run(Look());
    }

    protected override void ExitTutorialStep()
    {
        RemoveDarkening();
        EventManager.TriggerEvent(new TutorialHidePointerEvent(OnlyPoints));
        EventManager.TriggerEvent(new TutorialHideInstructionEvent());
    }

    private IEnumerator Look()
    {
        yield return Wait.EndOfFrame;
        var ready = Scenes.Get<MergeTaskManager>()?.ActiveTasks.FirstOrDefault(static task => task.CanBeCompleted());
        if (ready == shown)
            yield break;
        shown = ready;
        if (ready is null)
        {
            ExitTutorialStep();
            yield break;
        }

        if (!ready.View.Exists())
        {
            Log.Warning($"{TutorialController.LOG_TAG} task view missing, unable to visualize tutorial step {SequenceID}:{StepType}");
            yield break;
        }

        var card = ready.View.Element;
        if (OnlyPoints)
        {
            PointAt(card);
            yield break;
        }

        var rect = card.Rect;
        EventManager.TriggerEvent(new TutorialShowPointerEvent(asFinger: false, At(card, new Vector3(rect.Center.X, rect.Bottom, 0)), default, animate: false) { Target = card });
        Darken(card, follows: true);
        Say(At(card, new Vector3(rect.Center.X, rect.Top - InstructionDepth * rect.Height, 0)), card);
    }
}
