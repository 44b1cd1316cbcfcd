namespace Nimbara.Audio;

/// <summary>Music of its own for as long as its object is shown. A short break does not end it.</summary>
public sealed class PlaceMusic(string piece) : Component
{
    private const float Break = 1.5f;

    private static Playlist? Music => Sounds.Playlist(AudioManager.BACKGROUND_MUSIC_CONTROLLER_NAME);

    protected override void OnEnabled()
    {
        Tweens.Kill(this);
        if (Music is { } music && music.Piece != piece)
            music.Play(piece, AudioManager.BACKGROUND_MUSIC_FADE_TIME);
    }

    protected override void OnDisabled() => Tweens.Delayed(Break, () =>
    {
        if (Music is { } music && music.Piece == piece)
            music.Next(AudioManager.BACKGROUND_MUSIC_FADE_TIME);
    }).Owner(this).RealTime();
}
