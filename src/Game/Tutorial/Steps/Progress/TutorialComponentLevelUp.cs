using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Points at the badge of the player's level, once there is a reward to claim.</summary>
public sealed class TutorialComponentLevelUp : TutorialComponent
{
    private const int LevelToShowTutorial = 3;

    private static readonly Vector3 instructionOffset = new(0, -400, 0);

    /// <summary>False while a mission is being completed, because that shows messages of its own.</summary>
    private bool canShow = true;
    private bool shouldShow;

    protected override void BeginTutorialStep()
    {
        shouldShow = CurrencyManager.Instance?.PlayerLevel >= LevelToShowTutorial && GameStateManager.Instance?.RewardsState.UnclaimedLevels > 0;
        Listening.Add<LevelUpEvent>(e =>
        {
            shouldShow |= e.Level >= LevelToShowTutorial;
            Show();
        });
        Listening.Add<CoreCompleteMissionEvent>(_ =>
        {
            canShow = false;
            EventManager.TriggerEvent(new TutorialResetViewEvent());
        });
        Listening.Add<PopupMissionPopupClosedEvent>(_ =>
        {
            canShow = true;
            Show();
        });
        Listening.Add<PopupShowEvent>(e =>
        {
            if (e.Template == PopupTemplateType.LevelUpPopup)
                Complete();
        });
    }

    protected override void EnterTutorialStep() => Show();

    protected override void ExitTutorialStep()
    {
        if (shouldShow)
            HideFinger();
    }

    private void Show()
    {
        if (!shouldShow || !canShow || !Owner.IsActiveInScene)
            return;
        StopRoutines();
        Run(PointOut());
    }

    /// <summary>The reward can wait until nobody else speaks or points.</summary>
    private IEnumerator PointOut()
    {
        yield return Wait.EndOfFrame;
        while (canShow)
        {
            if (Scenes.Get<TutorialView>() is { IsTeaching: false, IsCelebrating: false } view && view.CanSee(Element))
            {
                Say(Owner.Position + instructionOffset, Element);
                PointAt(Element);
            }

            yield return Wait.Seconds(0.5);
        }
    }
}
