using System.Globalization;

namespace Nimbara.Story;

/// <summary>A voice message: plays and pauses, and shows how much has been heard. It lives as long as its message is on the screen.</summary>
public sealed class MessageCapsuleAudioComponent : Component
{
    public const string audioMessageSoundGroup = "sfx_audio_message";

    private MessageCapsule? parentCapsule;
    private Voice? currentVariation;
    private string audioClipName = "";
    private bool audioIsPlaying;
    private float clipLength;
    private float clipTimePassed;

    public required SceneObject PlayImageObject { get; init; }

    public required SceneObject PauseImageObject { get; init; }

    public required Gauge AudioProgressFill { get; init; }

    /// <summary>Says how long it is.</summary>
    public required Label LengthText { get; init; }

    public void Configure(MessageCapsule messageCapsule)
    {
        parentCapsule = messageCapsule;
        Owner.SetParent(messageCapsule.ContentTransform, keepPlace: false);
        Owner.MoveToBack();
        messageCapsule.OnSentToPool.Add(SendAway);
    }

    /// <param name="audioAsset">The name of a sound recipe.</param>
    public void SetAudio(string audioAsset)
    {
        if (!AssetLoader.TryLoadAsset<SoundRecipe>($"sound/{audioAsset}", out var recipe))
        {
            Log.Warning("Could not load audio clip from audio AssetReference!");
            return;
        }

        Sounds.Add(audioMessageSoundGroup, audioAsset, recipe);
        Sounds.Prepare(audioMessageSoundGroup);
        (audioClipName, clipTimePassed) = (audioAsset, 0);
        clipLength = (float)Sounds.LengthOf(audioMessageSoundGroup, audioAsset);
        LengthText.Text = TimeSpan.FromSeconds(clipLength).ToString(@"m\:ss", CultureInfo.InvariantCulture);
    }

    public void AudioMessageButtonOnClick()
    {
        if (audioIsPlaying)
            PauseAudio();
        else
            PlayAudio();
    }

    public void PlayAudio()
    {
        if (currentVariation is null or { IsOver: true })
        {
            currentVariation = AudioManager.Play(audioMessageSoundGroup, variationName: audioClipName);
            if (currentVariation is null)
            {
                Log.Warning($"Could not play sound in group {audioMessageSoundGroup} with variation name {audioClipName}");
                return;
            }

            currentVariation.Ended += OnEnded;
        }

        audioIsPlaying = true;
        currentVariation.Resume();
        ShowFace();
    }

    public void PauseAudio()
    {
        audioIsPlaying = false;
        currentVariation?.Pause();
        ShowFace();
    }

    public void ResetForReuse()
    {
        if (audioClipName.Length > 0)
            Sounds.Remove(audioMessageSoundGroup, audioClipName);
        (audioClipName, currentVariation, clipLength, clipTimePassed) = ("", null, 0, 0);
    }

    protected override void OnEnabled() => ShowFace();

    protected override void OnUpdate()
    {
        if (!audioIsPlaying || clipLength <= 0)
            return;
        clipTimePassed += Clock.Delta;
        AudioProgressFill.Value = clipTimePassed / clipLength;
    }

    private void OnEnded()
    {
        currentVariation?.Ended -= OnEnded;
        currentVariation = null;
        clipTimePassed = AudioProgressFill.Value = 0;
        PauseAudio();
    }

    private void SendAway()
    {
        parentCapsule?.OnSentToPool.Remove(SendAway);
        ResetForReuse();
        Owner.Destroy();
    }

    private void ShowFace()
    {
        PlayImageObject.Active = !audioIsPlaying;
        PauseImageObject.Active = audioIsPlaying;
    }
}
