namespace Nimbara.Tutorial;

/// <summary>After a restart in the middle of a step, selects again the item that the step is about.</summary>
public abstract class TutorialSelectionOnRestart : TutorialComponent
{
    public override void Register(bool isCompleted, TutorialStep? current)
    {
        var hasBegunBefore = HasEnteredStep;
        base.Register(isCompleted, current);
        if (isCompleted || !hasBegunBefore)
            return;
        Listening.Add<MergeGridUpdatedEvent>(e =>
        {
            foreach (var tile in e.MergeGrid.Tiles)
            {
                if (tile is { IsDefault: true, IsEmpty: false } && IsMeant(tile.Item))
                    EventManager.TriggerEvent(new MergeItemSelectedEvent(tile.Item));
            }
        });
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }

    protected abstract bool IsMeant(ItemController item);
}
