using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when two producers could become one of a level.</summary>
public sealed class TutorialComponentCanMakeLevelProducer : TutorialBoardComponent
{
    public int goalLevel { get; init; }

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeItemSpawnEvent>(_ => Run(Check()));
        Run(Check());
    }

    /// <summary>Waits until the new producer has its place.</summary>
    private IEnumerator Check()
    {
        yield return Wait.Seconds(0.4);
        if (FindProducersFor(goalLevel) is not null)
            Complete();
    }
}
