using System.Collections;
using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Tutorial;

/// <summary>Leads a player who leaves in the middle of a lesson back to it: as after a restart, it goes on at its last checkpoint.</summary>
public sealed class TutorialDetours : Component
{
    /// <summary>Seconds to wait, because a pop-up may be about to open, or a flight about to end.</summary>
    private const float Patience = 2;

    private readonly Dictionary<TutorialSequenceID, double> lastThere = [];

    protected override void OnEnabled() => Run(Watch());

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(0.5);
            if (Scenes.Get<TutorialManager>()?.TutorialController is not { TutorialState: { } state } controller)
                continue;
            foreach (var sequence in state.Sequences.FindAll(static sequence => sequence.IsSequenceInProgress))
            {
                if (IsThere(sequence.CurrentStepType))
                    lastThere[sequence.SequenceID] = Clock.Time;
                else if (Clock.Time - lastThere.GetValueOrDefault(sequence.SequenceID) > Patience)
                    controller.GoBack(sequence.SequenceID);
            }
        }
    }

    /// <summary>Whether the step can be done in the part of the game where the player is.</summary>
    private static bool IsThere(TutorialStepType step) => step switch
    {
        CREATURE_UNLOCK_DRONE_BUTTON_PRESSED or DRONE_OPEN => Mode is GameMode.DRONE
            // Its card offers no drone to a poorly giant when the boots have gone elsewhere.
            || (Mode is GameMode.MAP && Scenes.Get<CreatureInfoView>() is { SelectedCreature: not null, DisplayPanel.Action.Interactable: true }),
        CREATURE_RESEARCH or CREATURE_RESEARCH_MOVED_JOYSTICK or CREATURE_RESEARCH_HIT_TARGET or CREATURE_RESEARCH_FINISHED_TARGET or CREATURE_LEVEL_UP
            or CREATURE_WELLNESS_STARTED or CREATURE_WELLNESS_HIT_TARGET or CREATURE_WELLNESS_FINISHED => Mode is GameMode.DRONE,
        DEPLOY_TETHER => Scenes.Get<TetherLocationView>() is not null,
        CLAIM_DAILY_REWARD => Scenes.Get<ShopView>() is not null,
        CLAIM_CREATURE_LEVEL_REWARD => Scenes.Get<DexView>() is not null,
        _ => true,
    };

    private static GameMode? Mode => Scenes.Get<GameModeManager>()?.CurrentGameMode;
}
