using System.Collections;

namespace Drennic.Util;

/// <summary>Plays a clip over the whole screen.</summary>
public sealed class VideoPlayerUtil : Component
{
    private SceneObject? screen;
    private SceneObject? clip;
    private Action<bool>? onEndCallback;

    /// <param name="screen">The parent of the clip, which is active while it plays.</param>
    /// <param name="key">The template of the clip, see <see cref="Clip"/>.</param>
    /// <param name="onEnd">Called once with whether the clip was played to its end.</param>
    public void Play(SceneObject screen, string key, Action<bool>? onEnd)
    {
        (this.screen, onEndCallback) = (screen, onEnd);
        screen.Active = true;
        Run(PlayClip(key));
    }

    /// <summary>Stops the clip.</summary>
    public void Stop()
    {
        StopRoutines();
        Run(EndAfterFrame());
    }

    private IEnumerator PlayClip(string key)
    {
        var template = Assets.LoadAsync<Func<SceneObject>>(key);
        yield return template;
        if (template.Result?.Invoke() is not { } built || built.Get<Clip>() is not { } timing)
        {
            Log.Error($"Video playback error: there is no clip \"{key}\".");
            End(false);
            yield break;
        }

        Log.Info("Play video");
        clip = screen!.AddChild(built);
        yield return Wait.Seconds(timing.Duration);
        End(true);
    }

    private IEnumerator EndAfterFrame()
    {
        yield return Wait.EndOfFrame;
        End(false);
    }

    private void End(bool isPlayedToEnd)
    {
        if (screen is null)
            return;
        Log.Info("End of video playback");
        clip?.Destroy();
        screen.Active = false;
        (screen, clip) = (null, null);
        onEndCallback?.Invoke(isPlayedToEnd);
    }
}
