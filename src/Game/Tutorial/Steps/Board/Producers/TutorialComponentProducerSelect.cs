namespace Nimbara.Tutorial;

/// <summary>Makes the player look at a producer that has given all.</summary>
public sealed class TutorialComponentProducerSelect : TutorialItemSelection
{
    protected override float DelayBeforePointing => 0;

    protected override bool IsMeant(ItemController item) => IsEmptyProducer(item);

    /// <summary>It has been refilled; the step waits for the next empty one, and leaves alone what another lesson shows by now.</summary>
    protected override void OnNothingFound()
    {
        StopRoutines();
        if (Scenes.Get<TutorialView>()?.SpokenSequence == SequenceID)
            ExitTutorialStep();
    }
}
