namespace Nimbara.Audio;

/// <summary>Sliders for the volume of effects and music. Releasing the first one plays an effect.</summary>
public sealed class AudioSettingsView : Component
{
    public required Slider EffectsSlider { get; init; }

    public required Slider MusicSlider { get; init; }

    public required SFXTrigger EffectSampleSFX { get; init; }

    protected override void OnStarted()
    {
        Bind(EffectsSlider, Sounds.Bus(AudioManager.SFX_BUS_NAME));
        Bind(MusicSlider, Sounds.Bus(AudioManager.BGMUSIC_BUS_NAME));
        EffectsSlider.Owner.Add(new PointerEventForwarder { OnPointer_Up = { EffectSampleSFX.Play } });
    }

    private static void Bind(Slider slider, SoundBus bus)
    {
        slider.SetQuietly(bus.Volume);
        slider.Changed += volume => bus.Volume = volume;
    }
}
