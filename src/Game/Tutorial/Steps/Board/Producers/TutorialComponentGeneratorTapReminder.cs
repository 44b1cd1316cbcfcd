using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at a producer whenever the player hesitates and there is nothing to merge, until an order is ready.</summary>
public sealed class TutorialComponentGeneratorTapReminder : TutorialReminder
{
    /// <summary>An argument of the step: moving the producer is enough to show that the player knows it.</summary>
    private const string CompleteOnDragOrSwap = "completeOnDragOrSwap";

    private ItemView? hooked;

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridMatchNotFoundEvent>(e => PointOut(e.MergeGrid));
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (e.NewItem is not null)
                ResetView();
        });
        Listening.Add<MergeViewDisabledEvent>(_ => ResetView());
        Listening.Add<MergeTaskReadyEvent>(_ => Complete());
        // It may have been ready before.
        if (Scenes.Get<MergeTaskManager>()?.ActiveTasks.Any(static task => task.CanBeCompleted()) == true)
            Complete();
    }

    protected override void ExitTutorialStep()
    {
        base.ExitTutorialStep();
        Unhook();
    }

    private void PointOut(MergeGrid board)
    {
        if (IsPointing)
            return;
        if (ItemsOn(board).Find(static item => item is { IsBubble: false, HasProducedItems: true, Model.IsProducer: true }) is not { View: { } view } producer)
        {
            Log.Info($"{TutorialController.LOG_TAG} unable to find a producer for tutorial component");
            return;
        }

        if (Step?.Arg1 == CompleteOnDragOrSwap && hooked is null)
        {
            hooked = view;
            view.OnDragStart += OnMoved;
            view.OnSpriteUpdate += OnMoved;
        }

        Remind(Point(producer, view));
    }

    private static IEnumerator Point(ItemController producer, ItemView view)
    {
        yield return null;
        if (Energy <= 0)
            Grant(RewardType.ENERGY, 1);
        producer.ProducerForceBestItem = true;
        PointAt(view.Element);
    }

    private void OnMoved()
    {
        Unhook();
        EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(SequenceID));
    }

    private void Unhook()
    {
        if (hooked is null)
            return;
        hooked.OnDragStart -= OnMoved;
        hooked.OnSpriteUpdate -= OnMoved;
        hooked = null;
    }
}
