namespace Nimbara.Story;

// Conversations wait for each other, and for the player.
public sealed partial class StoryController
{
    private readonly Queue<CorePlayCutsceneEvent> cutsceneQueue = [];
    private Routine? waiting;

    /// <summary>A conversation would lie behind a pop-up, and cut a flight of the drone short.</summary>
    private static bool IsPlayerBusy => Scenes.Get<PopUpController>() is { IsShowing: true } || Scenes.Get<GameModeManager>() is { CurrentGameMode: GameMode.DRONE };

    /// <summary>Conversations are played one after another, in the order of the requests, and never while the player is busy.</summary>
    private void OnPlayCutscene(CorePlayCutsceneEvent e)
    {
        if (!AreCutscenesEnabled)
        {
            e.Callback?.Invoke();
            Log.Info($"{LOG_TAG} Skip cutscene {e.Cutscene} for {StoryState.currentMissionID}.");
        }
        else if (View.IsCutsceneActive || waiting is not null || IsPlayerBusy)
        {
            cutsceneQueue.Enqueue(e);
            PlayNextCutscene();
        }
        else
        {
            Play(e);
        }
    }

    private void Play(CorePlayCutsceneEvent request) => View.StartCutscene(request.Cutscene, () =>
    {
        // The callback may start another cut-scene, which comes before those that wait.
        request.Callback?.Invoke();
        PlayNextCutscene();
    });

    private void PlayNextCutscene()
    {
        if (View.IsCutsceneActive || waiting is not null || cutsceneQueue.Count == 0)
            return;
        if (!IsPlayerBusy)
        {
            Play(cutsceneQueue.Dequeue());
            return;
        }

        waiting = View.Run(WhenItIsQuiet(() =>
        {
            waiting = null;
            PlayNextCutscene();
        }));
    }
}
