namespace Nimbara.Audio;

/// <summary>Sounds that follow each other, such as the rising notes of merges.</summary>
public sealed class PlayAudioByIndex(params string[] audioEffectName) : Component
{
    public int EffectCount => audioEffectName.Length;

    /// <summary>Plays the sound at an index, or the nearest one.</summary>
    /// <returns>False when there is none at all.</returns>
    public bool Play(int index)
    {
        if (audioEffectName.Length == 0)
            return false;
        AudioManager.Play(audioEffectName[Math.Clamp(index, 0, audioEffectName.Length - 1)]);
        return true;
    }
}
