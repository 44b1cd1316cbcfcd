using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Shows the first merge, whichever pair the board proposes.</summary>
public sealed class TutorialComponentMergePointer : TutorialBoardComponent
{
    private const float InstructionHeight = 500;

    private MatchingTiles? pair;

    protected override void BeginTutorialStep()
    {
        Listening.Add<MergeGridMatchFoundEvent>(OnMatchFound);
        // The player has merged all pairs already.
        Listening.Add<MergeGridMatchNotFoundEvent>(_ => Complete());
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            if (e.NewItem is null)
                return;
            SaveBoard();
            Complete();
        });
    }

    protected override void EnterTutorialStep()
    {
        pair = null;
        Run(AskForPair());
    }

    protected override void ExitTutorialStep()
    {
        HideMerge();
        FreeAllItems();
    }

    private IEnumerator AskForPair()
    {
        while (pair is null)
        {
            yield return Wait.Seconds(0.5);
            EventManager.TriggerEvent(new MergePlayerInactiveEvent());
        }
    }

    private void OnMatchFound(MergeGridMatchFoundEvent e)
    {
        if (pair is not null || e.MatchingTiles is not { TileController1.Item.View: { } start, TileController2.Item.View: { } end })
            return;
        pair = e.MatchingTiles;
        ShowMerge(start, end);
        SayAbove(start, end, InstructionHeight);
    }
}
