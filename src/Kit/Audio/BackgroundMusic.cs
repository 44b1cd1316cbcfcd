namespace Nimbara.Audio;

/// <summary>Lets the music come and go with its object.</summary>
public sealed class BackgroundMusic : Component
{
    protected override void OnEnabled() => Sounds.Playlist(AudioManager.BACKGROUND_MUSIC_CONTROLLER_NAME)?.Play(AudioManager.BACKGROUND_MUSIC_FADE_TIME);

    protected override void OnDisabled() => Sounds.Playlist(AudioManager.BACKGROUND_MUSIC_CONTROLLER_NAME)?.Stop(AudioManager.BACKGROUND_MUSIC_FADE_TIME);
}
