namespace Nimbara.Tutorial;

/// <summary>Ends its step when an item waits among the gifts.</summary>
public sealed class TutorialComponentOnItemGifted : TutorialComponent
{
    public string TargetItemID { get; init; } = "";

    protected override void BeginTutorialStep()
    {
        Listening.Add<AddGiftEvent>(e =>
        {
            if (e.GiftItemModel?.ItemID == TargetItemID)
                Complete();
        });
        Listening.Add<CoreChangeGameModeEvent>(e =>
        {
            if (e.GameMode is GameMode.MERGE)
                Ask();
        });
        Ask();
    }

    private void Ask() => EventManager.TriggerEvent(new HasGiftEvent(TargetItemID, isThere =>
    {
        if (isThere)
            Complete();
    }));
}
