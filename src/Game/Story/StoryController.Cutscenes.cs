using System.Collections;

namespace Nimbara.Story;

// Who wants to be heard, and when.
public sealed partial class StoryController
{
    private readonly Queue<CorePlayCutsceneEvent> cutsceneQueue = [];
    private Routine? waiting;

    private static bool IsPopupOpen => Scenes.Get<PopUpController>() is { IsShowing: true };

    /// <summary>One after another, in the order in which they ask. Nobody speaks behind a pop-up.</summary>
    private void OnPlayCutscene(CorePlayCutsceneEvent e)
    {
        if (!AreCutscenesEnabled)
        {
            e.Callback?.Invoke();
            Log.Info($"{LOG_TAG} Skip cutscene {e.Cutscene} for {StoryState.currentMissionID}.");
        }
        else if (View.IsCutsceneActive || waiting is { IsOver: false })
        {
            cutsceneQueue.Enqueue(e);
        }
        else if (IsPopupOpen)
        {
            cutsceneQueue.Enqueue(e);
            waiting = View.Run(WhenItIsQuiet(PlayNextCutscene));
        }
        else
        {
            Play(e);
        }
    }

    private void Play(CorePlayCutsceneEvent request) => View.StartCutscene(request.Cutscene, () =>
    {
        request.Callback?.Invoke();
        if (cutsceneQueue.Count == 0 || View.IsCutsceneActive)
            return;
        if (IsPopupOpen)
            waiting = View.Run(WhenItIsQuiet(PlayNextCutscene));
        else
            PlayNextCutscene();
    });

    private void PlayNextCutscene()
    {
        waiting = null;
        if (cutsceneQueue.TryDequeue(out var next))
            Play(next);
    }
}
