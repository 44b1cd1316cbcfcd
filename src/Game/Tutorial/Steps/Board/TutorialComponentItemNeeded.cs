using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>
/// Keeps selected what the step is about, also when the game was closed meanwhile. When there is no such thing any more,
/// the step is over.
/// </summary>
public sealed class TutorialComponentItemNeeded(Predicate<ItemController> isMeant) : TutorialBoardComponent
{
    private const float Pause = 0.5f;

    private bool isSelected;

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeItemSelectedEvent>(e => isSelected = e.Item is not null && isMeant(e.Item));
        Listening.Add<MergeItemDeselectEvent>(_ => isSelected = false);
        Run(Watch());
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            if (!CanBegin)
            {
                yield return null;
                continue;
            }

            if (ItemsOnBoard().FindLast(isMeant) is not { } item)
            {
                Complete();
                yield break;
            }

            if (!isSelected)
                EventManager.TriggerEvent(new MergeItemSelectedEvent(item));
            yield return Wait.Seconds(Pause);
        }
    }
}
