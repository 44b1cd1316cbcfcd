namespace Nimbara.Story;

// Conversations wait for each other, and for pop-ups to close.
public sealed partial class StoryController
{
    private readonly Queue<CorePlayCutsceneEvent> cutsceneQueue = [];
    private Routine? waiting;

    private static bool IsPopupOpen => Scenes.Get<PopUpController>() is { IsShowing: true };

    /// <summary>Conversations are played one after another, in the order of the requests, and never behind a pop-up.</summary>
    private void OnPlayCutscene(CorePlayCutsceneEvent e)
    {
        if (!AreCutscenesEnabled)
        {
            e.Callback?.Invoke();
            Log.Info($"{LOG_TAG} Skip cutscene {e.Cutscene} for {StoryState.currentMissionID}.");
        }
        else if (View.IsCutsceneActive || waiting is not null || IsPopupOpen)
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
        if (!IsPopupOpen)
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
