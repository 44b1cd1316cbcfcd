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

    /// <summary>Once the new one has found its place.</summary>
    private IEnumerator Check()
    {
        yield return Wait.Seconds(0.4);
        var isPossible = false;
        foreach (var item in ItemsOnBoard())
        {
            if (item is { IsBubble: false, Model: { IsProducer: true } model } && model.Level + 1 == goalLevel)
                EventManager.TriggerEvent(new MergeGridFindMatchingItemControllerEvent(item, match => isPossible |= !match.IsBubble));
        }

        if (isPossible)
            Complete(destroy: true);
    }
}
