using static Nimbara.Tutorial.TutorialSequenceID;

namespace Nimbara.Tutorial;

/// <summary>
/// To be replaced by the tutorial: until there is one, every player counts as having played it, so that their progress
/// is kept and energy, chests and missions work.
/// </summary>
public sealed class TutorialStandIn : Component
{
    protected override void OnCreated()
    {
        if (GameStateManager.Instance?.TutorialState is not { } tutorial || tutorial.IsCompleted(MERGE_SEQUENCE))
            return;
        tutorial.Sequences =
        [
            .. new[] { INTRO_SEQUENCE, MERGE_SEQUENCE, MISSION_SEQUENCE, CHEST_SEQUENCE, ENERGY_SEQUENCE }
                .Select(id => new TutorialSequenceState(id, completed: true, currentStep: 0, isLocked: false)),
        ];
        _ = tutorial.Save();
    }
}
