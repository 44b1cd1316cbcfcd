namespace Nimbara.Maps;

/// <summary>The sounds outdoors: music for the hour, surf near the water, gulls by day, and wind everywhere.</summary>
public sealed class MapSound(Map map, DynamicEnvironmentView hours) : Component
{
    private const float Fade = AudioManager.BACKGROUND_MUSIC_FADE_TIME;

    /// <summary>How far away the sea is heard, in units.</summary>
    private const float Earshot = 150;

    private readonly Dictionary<string, Voice> loops = [];

    private static Playlist? Music => Sounds.Playlist(AudioManager.BACKGROUND_MUSIC_CONTROLLER_NAME);

    protected override void OnEnabled()
    {
        foreach (var loop in new[] { "surf", "gulls", "wind" })
        {
            if (Sounds.Play(loop, volume: 0) is { } voice)
                loops[loop] = voice;
        }
    }

    protected override void OnUpdate()
    {
        var isNight = hours.CurrentTimeOfDay == TimeOfDay.Night;
        TurnTo(isNight ? "music-map-night" : "music-map-day");

        var sea = Math.Clamp(1 - (float)Coast.Shore(map.Middle) / Earshot, 0, 1);
        Tune("surf", sea);
        Tune("gulls", isNight ? 0 : sea);
        Tune("wind", 1 - 0.6f * sea);
    }

    protected override void OnDisabled()
    {
        foreach (var voice in loops.Values)
            voice.Stop(Fade);
        loops.Clear();
        TurnTo(null);
    }

    private static void TurnTo(string? theme)
    {
        if (Music is not { } music || music.Theme == theme)
            return;
        music.Theme = theme;
        music.Next(Fade);
    }

    private void Tune(string loop, float volume)
    {
        if (loops.TryGetValue(loop, out var voice))
            voice.Volume += (volume - voice.Volume) * Math.Min(1, Clock.Delta);
    }
}
