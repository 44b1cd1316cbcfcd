using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at an order that is ready, until one is handed in.</summary>
public sealed class TutorialComponentClaimTaskReward : TutorialBoardComponent
{
    private const float instructionDepth = 2.2f;

    /// <summary>"onlyFinger" neither darkens nor speaks.</summary>
    public string Arg1 { get; init; } = "";

    private bool OnlyPoints => Arg1 == "onlyFinger";

    public override void Complete(bool destroy)
    {
        Report(Arg1);
        if (destroy)
            Destroy();
    }

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeTaskReadyEvent>(_ => Run(Look()));
        Listening.Add<MergeTaskCompleteEvent>(_ => Complete(destroy: true));
    }

    protected override void EnterTutorialStep() => Run(Look());

    protected override void ExitTutorialStep()
    {
        RemoveDarkening();
        EventManager.TriggerEvent(new TutorialHidePointerEvent(OnlyPoints));
    }

    private IEnumerator Look()
    {
        yield return Wait.EndOfFrame;
        if (Scenes.Get<MergeTaskManager>()?.ActiveTasks.FirstOrDefault(static task => task.CanBeCompleted()) is not { } ready)
            yield break;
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
        Say(At(card, new Vector3(rect.Center.X, rect.Top - instructionDepth * rect.Height, 0)), card);
    }
}
