using System.Collections;

namespace Nimbara.Audio;

/// <summary>Plays one sound whenever something happens.</summary>
public sealed class SFXTrigger(string key) : Component
{
    private const string LogTag = "<color=green>SFX Trigger:</color> ";

    private readonly List<Voice> voices = [];

    /// <summary>Plays as soon as it is on the screen.</summary>
    public bool PlayOnEnable { get; init; }

    /// <summary>Whether each play starts a sound of its own; otherwise only one plays at a time.</summary>
    public bool AllowOverlaps { get; init; }

    public void Play()
    {
        voices.RemoveAll(static voice => !voice.IsPlaying);
        if (!AllowOverlaps && voices.Count > 0)
            Log.Warning($"{LogTag}Overlaping{key}");
        else if (AudioManager.Play(key) is { } voice)
            voices.Add(voice);
    }

    public void Stop()
    {
        foreach (var voice in voices)
            voice.Stop();
        voices.Clear();
    }

    /// <summary>Turns what plays up or down, and stops it when that ends in silence. Sounds that may overlap are left alone.</summary>
    /// <param name="fadeVolume">Where to.</param>
    /// <param name="fadeTime">In seconds.</param>
    /// <param name="fadeCallback">Called when it is there; never when nothing plays.</param>
    public void FadeVolume(float fadeVolume, float fadeTime, Action? fadeCallback = null)
    {
        if (AllowOverlaps || voices is not [var voice])
            return;
        voice.FadeTo(fadeVolume, fadeTime, () =>
        {
            fadeCallback?.Invoke();
            if (fadeVolume == 0)
                Stop();
        });
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            Run(PlayAtEndOfFrame());
    }

    private IEnumerator PlayAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        Play();
    }
}
